import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { root, run } from '../scripts/install.mjs';
import { startScripts } from '../scripts/packedScript.mjs';
import { cutOff, NEXT_WORKOUT } from './members.mjs';

const ROUNDS = 7;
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

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** Milliseconds from opening the page to the frame that shows a text in `place`. */
const timeToText = async (page, url, slowdown, place = '#root') => {
  const session = await page.context().newCDPSession(page);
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
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const time = await timeToText(await context.newPage(), url, slowdown);
  await context.close();
  return time;
};

const nextWorkout = async (context, url, slowdown) => {
  const page = await context.newPage();
  await cutOff(page);
  return timeToText(page, url, slowdown, NEXT_WORKOUT);
};

const scriptBytes = (folder) =>
  startScripts(folder)
    .map((script) => readFileSync(script))
    .reduce((sum, file) => ({ plain: sum.plain + file.length, packed: sum.packed + gzipSync(file).length }), {
      plain: 0,
      packed: 0,
    });

const megabytes = (bytes) => `${(bytes / 1e6).toFixed(2)} MB`;

/** The first text, signed out, and the next workout of each phone, beside the first text of an empty Expo app. */
export const timeInBrowser = async ({ browser, url, phones, work }) => {
  const emptyFolder = join(work, 'empty-web');
  await run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', emptyFolder], {
    label: 'Building an empty app',
    quiet: true,
    cwd: join(root, 'bench/empty'),
    env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
  });
  const empty = await serveFolder(emptyFolder);
  for (const [slowly, slowdown] of [
    ['', 1],
    [', processor slowed 4 times', 4],
  ]) {
    const theirs = [];
    const ours = [
      { what: 'first text', times: [], open: () => firstText(browser, url, slowdown) },
      ...phones.map(({ count, context }) => ({
        what: `next workout after ${count} others`,
        times: [],
        open: () => nextWorkout(context, url, slowdown),
      })),
    ];
    // Taken in turns, so that a busy moment of the machine meets all.
    for (let round = 0; round < ROUNDS; round += 1) {
      theirs.push(await firstText(browser, empty.url, slowdown));
      for (const { times, open } of ours) times.push(await open());
    }
    const base = median(theirs);
    for (const { what, times } of ours) {
      const time = median(times);
      console.log(
        `browser, ${what}${slowly}: ${(time / base).toFixed(2)} times the empty app's first text (${Math.round(time)} ms to ${Math.round(base)} ms)`,
      );
    }
  }
  empty.server.close();
  const [ours, theirs] = [scriptBytes(join(root, 'dist')), scriptBytes(emptyFolder)];
  console.log(
    `script: ${(ours.plain / theirs.plain).toFixed(1)} times the empty app (${megabytes(ours.plain)} to ${megabytes(theirs.plain)}), packed ${(ours.packed / theirs.packed).toFixed(1)} times (${megabytes(ours.packed)} to ${megabytes(theirs.packed)})`,
  );
};
