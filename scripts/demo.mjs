// Fills the server's database with members to look at, whether or not the server is running.
import { createRequire } from 'node:module';
import { installPackages } from './install.mjs';

await installPackages();
const require = createRequire(import.meta.url);
require('tsx/cjs');
require('../server/demo/main.ts');
