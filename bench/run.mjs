// Opens this app and an empty Expo app in turns, in a browser and in the phone's kind of engine: ratios hold on any
// machine, seconds don't. `npm run bench phone` and `npm run bench browser` do one of the two.
import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { ensureBrowser } from '../scripts/ensureBrowser.mjs';
import { exportApp } from '../scripts/exportApp.mjs';
import { findBrowser } from '../scripts/findBrowser.mjs';
import { installPackages, root } from '../scripts/install.mjs';
import { timeInBrowser } from './browser.mjs';
import { openPhones, startServer } from './members.mjs';
import { timeInPhoneEngine } from './phone.mjs';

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
  if (only !== 'phone') await timeInBrowser({ browser, url: server.url, phones, work });
  if (only !== 'browser') await timeInPhoneEngine({ phones, work });
} finally {
  await browser.close();
  server.stop();
  rmSync(work, { recursive: true, force: true });
}
