// Takes the README's pictures anew, of a demo member on a small phone: node scripts/readmePictures.mjs
import { spawn } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { ensureBrowser } from './ensureBrowser.mjs';
import { exportApp } from './exportApp.mjs';
import { findBrowser } from './findBrowser.mjs';
import { installPackages, root, run } from './install.mjs';

const PICTURES = join(root, 'docs', 'pictures');

await installPackages();
await ensureBrowser();
await exportApp();

const data = mkdtempSync(join(tmpdir(), 'quvera-pictures-'));
const env = { ...process.env, DATA_FOLDER: data, DATABASE: join(data, 'quvera.db'), PORT: '0' };
const printed = await run('node', ['scripts/demo.mjs'], { env, quiet: true });
const password = /password of all of them: (\S+)/.exec(printed)?.[1];

const server = spawn('node', ['--import', 'tsx', 'server/main.ts'], { cwd: root, env });
const address = await new Promise((resolve) => {
  server.stdout.on('data', (text) => {
    const [found] = /http:\S+/.exec(text) ?? [];
    if (found) resolve(found);
  });
});

const browser = await chromium.launch({ executablePath: findBrowser() });
try {
  const page = await browser.newPage({
    baseURL: address,
    viewport: { width: 360, height: 740 },
    deviceScaleFactor: 1.5,
    locale: 'en-IN',
    timezoneId: 'Asia/Kolkata',
  });
  const press = (name) => page.getByRole('button', { name }).first().click();
  const take = async (name) => {
    // Pictures and charts come after the text.
    await page.waitForTimeout(2000);
    await page.screenshot({ path: join(PICTURES, `${name}.jpg`), quality: 70 });
  };
  mkdirSync(PICTURES, { recursive: true });
  await page.goto('/');
  await press('I have an account. Sign In');
  await page.getByRole('textbox', { name: 'Email' }).fill('priya@demo.example');
  await page.getByLabel('Password', { exact: true }).fill(password);
  await press('Log In');
  await page.getByRole('tab', { name: 'Today' }).waitFor();
  await take('today');
  await press('Start Workout');
  await page.getByText('Warm-up', { exact: true }).first().waitFor();
  await press('Start Workout');
  await take('workout');
  for (const tab of ['food', 'recovery']) {
    await page.goto(`/${tab}`);
    await take(tab);
  }
} finally {
  await browser.close();
  server.kill();
  rmSync(data, { recursive: true, force: true });
}
