// All checks but that of the phone's project, in the order in which they fail fastest.
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { ensureBrowser } from './ensureBrowser.mjs';
import { ensureLetters } from './ensureLetters.mjs';
import { installPackages, run } from './install.mjs';

const reports = mkdtempSync(join(tmpdir(), 'quvera-test-'));
const totals = { passed: 0, failed: 0 };
const report = (name) => join(reports, name);
const readReport = (name) => {
  try {
    return readFileSync(report(name), 'utf8');
  } catch {
    return '';
  }
};
const count = (passed = 0, failed = 0) => {
  totals.passed += passed;
  totals.failed += failed;
};

const steps = {
  'Formatting and lint': () => run('npx', ['biome', 'ci', '.']),
  Types: async () => {
    await run('npx', ['tsc']);
    await run('npx', ['tsc', '-p', 'tsconfig.phone.json']);
  },
  // Some of the tests start a server, which would learn for half a minute.
  'What the AI coach learns': () =>
    run('node', [
      '--import',
      'tsx',
      '--eval',
      "require('./server/ai-coach/understanding/trainedModel.ts').loadTrainedModel()",
    ]),
  'Unit and screen tests': async () => {
    try {
      await run('npx', ['jest', '--json', `--outputFile=${report('jest.json')}`], { env: { CI: 'true' } });
    } finally {
      const { numPassedTests, numFailedTests } = JSON.parse(readReport('jest.json') || '{}');
      count(numPassedTests, numFailedTests);
    }
  },
  // The phone's pages keep two cores busy for a minute, and come first so that none of it is left at the end.
  'Every page on a phone, and server tests': async () => {
    try {
      await run('node', ['--import', 'tsx', 'scripts/nodeTests.mjs', report('node.json'), 'phone', 'server']);
    } finally {
      const { passed, failed } = JSON.parse(readReport('node.json') || '{}');
      count(passed, failed);
    }
  },
  Journeys: async () => {
    await ensureBrowser();
    await ensureLetters();
    await import('../e2e/builtApp.mjs');
    try {
      await run('npx', ['playwright', 'test'], {
        env: { PLAYWRIGHT_JSON_OUTPUT_NAME: report('journeys.json') },
      });
    } finally {
      const { stats } = JSON.parse(readReport('journeys.json') || '{}');
      count(stats?.expected, stats?.unexpected);
    }
  },
};

let failure;
try {
  await installPackages();
  for (const [name, step] of Object.entries(steps)) {
    console.log(`\n── ${name}`);
    await step();
  }
} catch (error) {
  failure = error;
} finally {
  rmSync(reports, { recursive: true, force: true });
}
if (failure) console.error(`\nStopped: ${failure.message}`);
console.log(`\n${totals.passed} passed, ${totals.failed} failed`);
process.exit(failure ? 1 : 0);
