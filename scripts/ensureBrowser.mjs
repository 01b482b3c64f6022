import { existsSync, readFileSync } from 'node:fs';
import { findBrowser } from './findBrowser.mjs';
import { run } from './install.mjs';
import { installSystemPackages } from './installSystemPackages.mjs';

/** Debian's comes with all that it needs. Elsewhere a package of that name may only point to another one. */
const isDebian = () => {
  try {
    return /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'));
  } catch {
    return false;
  }
};

/** Gets a browser for the journeys when the machine has none. */
export const ensureBrowser = async () => {
  if (findBrowser()) return;
  const { chromium } = await import('@playwright/test');
  if (existsSync(chromium.executablePath())) return;
  console.log('No Chromium or Chrome found: getting one …');
  try {
    if (isDebian()) await installSystemPackages('chromium').catch(() => undefined);
    if (!findBrowser()) await run('npx', ['playwright', 'install', 'chromium'], { quiet: true });
  } catch {
    throw new Error(
      'The journeys need a browser: install Chromium or Chrome, or name one in the setting CHROMIUM, and run this again.',
    );
  }
};
