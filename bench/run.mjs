// Opens this app and an empty Expo app in the same run: ratios hold on any machine, seconds don't.
import { spawn } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import { createRequire } from 'node:module';
import { extname, join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { exportApp } from '../scripts/exportApp.mjs';
import { ensureBrowser, findBrowser } from '../scripts/findBrowser.mjs';
import { installPackages, root, run } from '../scripts/install.mjs';

const RUNS = 7;
const PHONE = { viewport: { width: 390, height: 844 } };
const NEXT_WORKOUT = '[aria-label^="Open today\'s workout"]';
const work = join(root, 'bench/.work');
const TYPES = { '.html': 'text/html', '.js': 'text/javascript', '.ttf': 'font/ttf', '.png': 'image/png' };

const serveFolder = (folder) =>
  new Promise((resolve) => {
    const server = createServer((request, response) => {
      const path = new URL(request.url, 'http://localhost').pathname;
      const file = join(folder, extname(path) ? path : 'index.html');
      try {
        const content = gzipSync(readFileSync(file), { level: 1 });
        response.writeHead(200, {
          'content-type': TYPES[extname(file)] ?? 'application/octet-stream',
          'content-encoding': 'gzip',
        });
        response.end(content);
      } catch {
        response.writeHead(404).end();
      }
    }).listen(0, '127.0.0.1', () => resolve({ url: `http://127.0.0.1:${server.address().port}/`, server }));
  });

/** The app's own server, since the first thing the app does is to look for a session. */
const startServer = () =>
  new Promise((resolve, reject) => {
    const child = spawn('node', ['--import', 'tsx', 'server/main.ts'], {
      cwd: root,
      env: {
        ...process.env,
        DATABASE: ':memory:',
        PORT: '0',
        APP_FOLDER: 'dist',
        DATA_FOLDER: join(work, 'data'),
      },
    });
    child.stdout.on('data', (chunk) => {
      const found = /Open (http:\S+)/.exec(chunk);
      if (found) resolve({ url: found[1], stop: () => child.kill() });
    });
    child.stderr.pipe(process.stderr);
    child.on('exit', (code) => reject(new Error(`the server ended with ${code}`)));
  });

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** Milliseconds from opening the page to the frame that shows a text in `place`. */
const timeToText = async (context, url, slowdown, place = '#root') => {
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.addInitScript((selector) => {
    const look = () => {
      if (document.querySelector(selector)?.textContent?.trim()) {
        requestAnimationFrame(() => {
          window.textAt = performance.now();
        });
      } else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  }, place);
  await page.goto(url);
  await page.waitForFunction(() => window.textAt);
  const time = await page.evaluate(() => window.textAt);
  await page.close();
  return time;
};

const firstText = async (browser, url, slowdown) => {
  const context = await browser.newContext(PHONE);
  const time = await timeToText(context, url, slowdown);
  await context.close();
  return time;
};

/** The phone of a member who has seen Today before. */
const openedBefore = async (browser, url) => {
  process.env.BASE = url;
  const require = createRequire(import.meta.url);
  require('tsx/cjs');
  const { api, logIn, newAccount, register } = require('../e2e/journey.ts');
  const account = newAccount();
  const token = await register(account);
  // This goal leads to a programme without fixed days: there is a workout whenever this runs.
  await api('/users/me/onboarding', { token, method: 'PUT', body: { goals: ['Reduce Stress'] } });
  await api('/plans/generate', { token, method: 'POST' });

  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  await page.goto(url);
  await logIn(page, account);
  await page.locator(NEXT_WORKOUT).waitFor();
  // Answers are saved a second after they came.
  await page.waitForTimeout(2000);
  await page.close();
  // From here on only the profile is answered, so whatever is shown was saved.
  await context.addInitScript(() => {
    const ask = window.fetch;
    window.fetch = (path, options) =>
      /\/api\/(?!users\/me$)/.test(path) ? new Promise(() => {}) : ask(path, options);
  });
  return context;
};

const scriptBytes = (folder) =>
  readdirSync(folder, { recursive: true })
    .filter((name) => name.endsWith('.js'))
    .map((name) => readFileSync(join(folder, name)))
    .reduce((sum, file) => ({ plain: sum.plain + file.length, packed: sum.packed + gzipSync(file).length }), {
      plain: 0,
      packed: 0,
    });

await installPackages();
await ensureBrowser();
mkdirSync(work, { recursive: true });
const emptyFolder = join(work, 'empty');
await run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', emptyFolder], {
  label: 'Building an empty app',
  quiet: true,
  cwd: join(root, 'bench/empty'),
  env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
});
await exportApp();

const { chromium } = await import('@playwright/test');
const browser = await chromium.launch({ executablePath: findBrowser() });
const empty = await serveFolder(emptyFolder);
const app = await startServer();
const megabytes = (bytes) => `${(bytes / 1e6).toFixed(2)} MB`;
try {
  const member = await openedBefore(browser, app.url);
  for (const [slowly, slowdown] of [
    ['', 1],
    [', processor slowed 4 times', 4],
  ]) {
    const times = { app: [], today: [], empty: [] };
    // Taken in turns, so that a busy moment of the machine meets both.
    for (let round = 0; round < RUNS; round += 1) {
      times.empty.push(await firstText(browser, empty.url, slowdown));
      times.app.push(await firstText(browser, app.url, slowdown));
      times.today.push(await timeToText(member, app.url, slowdown, NEXT_WORKOUT));
    }
    const theirs = median(times.empty);
    for (const [what, ours] of [
      ['first text', median(times.app)],
      ['Today from the saved cache', median(times.today)],
    ]) {
      console.log(
        `${what}${slowly}: ${(ours / theirs).toFixed(2)} times the empty app's first text (${Math.round(ours)} ms to ${Math.round(theirs)} ms)`,
      );
    }
  }
  const [ours, theirs] = [scriptBytes(join(root, 'dist')), scriptBytes(emptyFolder)];
  console.log(
    `script: ${(ours.plain / theirs.plain).toFixed(1)} times the empty app (${megabytes(ours.plain)} to ${megabytes(theirs.plain)}), packed ${(ours.packed / theirs.packed).toFixed(1)} times (${megabytes(ours.packed)} to ${megabytes(theirs.packed)})`,
  );
} finally {
  await browser.close();
  app.stop();
  empty.server.close();
  rmSync(work, { recursive: true, force: true });
}
