// Opens this app and an empty Expo app in turns, in the phone's kind of engine and in a browser: ratios hold on any
// machine, seconds don't. Then it taps through the app. `npm run bench line`, `crowd`, `phone`, `browser` or `taps` does
// one part.
import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { ensureBrowser } from '../scripts/ensureBrowser.mjs';
import { exportApp } from '../scripts/exportApp.mjs';
import { findBrowser } from '../scripts/findBrowser.mjs';
import { installPackages, root } from '../scripts/install.mjs';
import { timeInBrowser } from './browser.mjs';
import { timeInCrowd } from './crowd.mjs';
import { timeOnSlowLine } from './line.mjs';
import { openPhones, startServer } from './members.mjs';
import { countInPhoneEngine } from './phone.mjs';
import { timeTaps } from './taps.mjs';

const only = process.argv[2];
const work = join(root, 'bench/.work');

await installPackages();
await ensureBrowser();
await exportApp();
rmSync(work, { recursive: true, force: true });
mkdirSync(work, { recursive: true });
const server = await startServer(work);
const { chromium } = await import('@playwright/test');
const browser = await chromium.launch({ executablePath: findBrowser() });
try {
  if (!only || only === 'line') await timeOnSlowLine({ browser, server });
  if (!only || only === 'crowd') await timeInCrowd({ server });
  const parts = { phone: countInPhoneEngine, browser: timeInBrowser, taps: timeTaps };
  const wanted = Object.entries(parts).filter(([name]) => !only || only === name);
  // What is saved on a phone is made by the app itself, so that its stored form is told nowhere else.
  const phones = wanted.length ? await openPhones(browser, server) : [];
  for (const [, time] of wanted) await time({ browser, url: server.url, phones, work });
} finally {
  await browser.close();
  server.stop();
  rmSync(work, { recursive: true, force: true });
}
