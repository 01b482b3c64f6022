import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const onPath = (name) => {
  const found = spawnSync(process.platform === 'win32' ? 'where' : 'which', [name], { encoding: 'utf8' });
  return found.status === 0 ? found.stdout.split(/\r?\n/)[0] : undefined;
};

/** The browser named by the setting CHROMIUM, else the first one on PATH, else undefined. */
export const findBrowser = () => {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of NAMES) {
    const path = onPath(name);
    if (path) return path;
  }
  return undefined;
};

/** Gets Playwright's own browser when the machine has none. */
export const ensureBrowser = async () => {
  if (findBrowser()) return;
  const { chromium } = await import('@playwright/test');
  if (existsSync(chromium.executablePath())) return;
  console.log('No Chromium or Chrome found: getting one …');
  try {
    execFileSync('npx', ['playwright', 'install', 'chromium'], {
      stdio: 'ignore',
      shell: process.platform === 'win32',
    });
  } catch {
    throw new Error(
      'The journeys need a browser: install Chromium or Chrome, or name one in the setting CHROMIUM, and run this again.',
    );
  }
};
