import { defineConfig } from '@playwright/test';
// Journeys take place in the morning, at whatever hour they run: at midnight the day would change under them.
import './e2e/morning';
import { findBrowser } from './scripts/findBrowser.mjs';

export default defineConfig({
  testDir: './e2e',
  outputDir: './e2e/results',
  fullyParallel: true,
  workers: process.env.CI ? 4 : '75%',
  // No second try, which would hide what fails only now and then. A busy machine gets the time it needs.
  timeout: 120_000,
  // What is sent at the very moment the network returns may still fail; it is sent again ten seconds later.
  expect: { timeout: 20_000 },
  reporter: [['list'], ['json']],
  use: {
    viewport: { width: 390, height: 844 },
    locale: 'en-IN',
    timezoneId: 'Asia/Kolkata',
    launchOptions: { executablePath: findBrowser() },
    // Without the film, which costs a sixth to a third of all work.
    trace: { mode: 'retain-on-failure', screenshots: false },
    screenshot: 'only-on-failure',
  },
  webServer: {
    command: 'node --import ./e2e/builtApp.mjs --import tsx --import ./e2e/morning.ts server/main.ts',
    timeout: 600_000,
    stdout: 'pipe',
    env: {
      DATABASE: ':memory:',
      PORT: '0',
      APP_FOLDER: 'dist-test',
      DATA_FOLDER: 'e2e/.data',
      TEST_CONTROLS: '1',
      // All journeys come from one address; the limits have tests of their own on the server.
      LOGIN_LIMIT_BY_ADDRESS: '10000',
    },
    // The named group reaches the tests as process.env.BASE.
    wait: { stdout: /Open (?<base>http:\S+)/ },
  },
});
