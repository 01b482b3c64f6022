// Opens this app and an empty Expo app in the same run: ratios hold on any machine, seconds don't.
import { spawn } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { exportApp } from '../scripts/exportApp.mjs';
import { ensureBrowser, findBrowser } from '../scripts/findBrowser.mjs';
import { installPackages, root, run } from '../scripts/install.mjs';

const RUNS = 7;
const work = join(root, 'bench/.work');
const TYPES = { '.html': 'text/html', '.js': 'text/javascript', '.ttf': 'font/ttf', '.png': 'image/png' };

const serveFolder = (folder) =>
  new Promise((resolve) => {
    const server = createServer((request, response) => {
      const path = new URL(request.url, 'http://localhost').pathname;
      const file = join(folder, extname(path) ? path : 'index.html');
      try {
        response.writeHead(200, {
          'content-type': TYPES[extname(file)] ?? 'application/octet-stream',
          'content-encoding': 'gzip',
        });
        response.end(gzipSync(readFileSync(file), { level: 1 }));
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

const firstText = async (browser, url, slowdown) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.addInitScript(() => {
    const look = () => {
      if (document.querySelector('#root')?.textContent?.trim()) {
        requestAnimationFrame(() => {
          window.firstTextAt = performance.now();
        });
      } else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });
  await page.goto(url);
  await page.waitForFunction(() => window.firstTextAt);
  const time = await page.evaluate(() => window.firstTextAt);
  await context.close();
  return time;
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
  for (const [label, slowdown] of [
    ['first text', 1],
    ['first text, processor slowed 4 times', 4],
  ]) {
    const times = { app: [], empty: [] };
    // Taken in turns, so that a busy moment of the machine meets both.
    for (let round = 0; round < RUNS; round += 1) {
      times.empty.push(await firstText(browser, empty.url, slowdown));
      times.app.push(await firstText(browser, app.url, slowdown));
    }
    const [ours, theirs] = [median(times.app), median(times.empty)];
    console.log(
      `${label}: ${(ours / theirs).toFixed(2)} times the empty app (${Math.round(ours)} ms to ${Math.round(theirs)} ms)`,
    );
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
