// Opens this app and an empty Expo app in turns, in the phone's kind of engine and in a browser: ratios hold on any
// machine, seconds don't. Then it taps through the app. `npm run bench phone`, `browser` or `taps` does one of the three.
import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { ensureBrowser } from '../scripts/ensureBrowser.mjs';
import { exportApp } from '../scripts/exportApp.mjs';
import { findBrowser } from '../scripts/findBrowser.mjs';
import { installPackages, root } from '../scripts/install.mjs';
import { timeInBrowser } from './browser.mjs';
import { openPhones, startServer } from './members.mjs';
import { timeInPhoneEngine } from './phone.mjs';
import { timeTaps } from './taps.mjs';

const PAST_WORKOUTS = [36, 2000];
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
  // What is saved on a phone is made by the app itself, so that its stored form is told nowhere else.
  const phones = await openPhones(browser, server, PAST_WORKOUTS);
  const parts = { phone: timeInPhoneEngine, browser: timeInBrowser, taps: timeTaps };
  for (const [name, time] of Object.entries(parts)) {
    if (!only || only === name) await time({ browser, url: server.url, phones, work });
  }
} finally {
  await browser.close();
  server.stop();
  rmSync(work, { recursive: true, force: true });
}
