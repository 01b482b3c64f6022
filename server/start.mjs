import { createRequire } from 'node:module';
import { exportApp } from '../scripts/exportApp.mjs';
import { installPackages } from '../scripts/install.mjs';

try {
  await installPackages();
  await exportApp();
} catch (failure) {
  console.error(`\nQuvera could not start: ${failure.message}`);
  process.exit(1);
}

const require = createRequire(import.meta.url);
require('tsx/cjs');
require('./main.ts');
