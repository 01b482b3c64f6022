// The app's server, and the phones of members who have trained for twelve weeks and for years.
import { spawn } from 'node:child_process';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { root, run } from '../scripts/install.mjs';
import { repeatLife } from './years.mjs';

export const PHONE = { viewport: { width: 390, height: 844 } };
/** How often each has lived through the twelve weeks of the demo. */
export const LIVES = [1, 60];
export const NEXT_WORKOUT = '[aria-label^="Open today\'s workout"]';

/** What the journeys of the tests do, too. They need the server's address. */
export const journeys = () => {
  const require = createRequire(import.meta.url);
  require('tsx/cjs');
  return require('../e2e/journey.ts');
};

/** With a way to let new members join who differ in their years only. `workouts` is how many they have done. */
export const startServer = async (work) => {
  const env = {
    DATABASE: join(work, 'members.db'),
    DATA_FOLDER: join(work, 'data'),
    PORT: '0',
    APP_FOLDER: 'dist',
    // All members come from one address.
    LOGIN_LIMIT_BY_ADDRESS: '10000',
  };
  await run('node', ['scripts/demo.mjs'], { label: 'Making members', quiet: true, env });
  const server = spawn('node', ['--import', 'tsx', 'server/main.ts'], {
    cwd: root,
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const url = await new Promise((resolve, reject) => {
    server.stdout.on('data', (chunk) => {
      const found = /Open (http:\S+)/.exec(chunk);
      if (found) resolve(found[1]);
    });
    server.on('exit', (code) => reject(new Error(`the server ended with ${code}`)));
  });
  process.env.BASE = url;
  const { api, newAccount, register } = journeys();
  const newMember = async (lives) => {
    const account = newAccount();
    const token = await register(account);
    // This goal leads to a programme without fixed days: there is a workout whenever this runs.
    await api('/users/me/onboarding', { token, method: 'PUT', body: { goals: ['Reduce Stress'] } });
    await api('/plans/generate', { token, method: 'POST' });
    const workouts = repeatLife(env.DATABASE, { of: 'priya@demo.example', by: account.email, times: lives });
    return { account, token, workouts };
  };
  return { url, newMember, stop: () => server.kill() };
};

/** Everything that the app has stored in a browser, by the names that it has on a phone. */
const storageOf = (page) =>
  page.evaluate(async () => {
    const finished = (request) =>
      new Promise((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    const store = (await finished(indexedDB.open('quvera'))).transaction('entries').objectStore('entries');
    const [keys, values] = await Promise.all([finished(store.getAllKeys()), finished(store.getAll())]);
    const secure = Object.entries({ ...localStorage }).filter(([key]) => key.startsWith('secure/'));
    return {
      stored: Object.fromEntries(keys.map((key, at) => [key, values[at]])),
      secure: Object.fromEntries(secure.map(([key, value]) => [key.slice('secure/'.length), value])),
    };
  });

/** Only the profile is answered, so that whatever the page shows was saved. */
export const cutOff = (page) =>
  page.addInitScript(() => {
    const ask = window.fetch;
    window.fetch = (path, options) =>
      /\/api\/(?!users\/me$)/.test(path) ? new Promise(() => {}) : ask(path, options);
  });

/**
 * For each member a browser that has shown Today before. `saved` is what it keeps, and `workout` the name of the next
 * workout.
 */
export const openPhones = async (browser, { url, newMember }) => {
  const { api, logIn } = journeys();
  const openPhone = async ({ account, token, workouts }) => {
    const context = await browser.newContext(PHONE);
    const page = await context.newPage();
    await page.goto(url);
    await logIn(page, account);
    const next = page.locator(NEXT_WORKOUT);
    await next.waitFor();
    // Answers are saved a second after they came.
    await page.waitForTimeout(4000);
    const workout = (await next.getAttribute('aria-label')).replace(/^Open today's workout\W*/, '');
    const profile = await api('/users/me', { token });
    const saved = { ...(await storageOf(page)), answers: { '/api/users/me': profile } };
    await page.close();
    return { count: workouts, context, workout, saved };
  };
  const members = await Promise.all(LIVES.map(newMember));
  return Promise.all(members.map(openPhone));
};
