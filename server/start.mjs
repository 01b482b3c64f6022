import { createRequire } from 'node:module';
import { exportApp } from '../scripts/exportApp.mjs';
import { installPackages } from '../scripts/install.mjs';

const require = createRequire(import.meta.url);

try {
  await installPackages();
  require('tsx/cjs');
  const built = exportApp();
  // The app is built by another process, during which the AI coach learns, where it has to.
  require('./ai-coach/understanding/trainedModel.ts').loadTrainedModel();
  await built;
} catch (failure) {
  console.error(`\nQuvera could not start: ${failure.message}`);
  process.exit(1);
}

require('./main.ts');
