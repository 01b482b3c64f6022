// The app's server, and the phones of members who have trained for twelve weeks and for years.
import { spawn } from 'node:child_process';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { root, run } from '../scripts/install.mjs';

const PHONE = { viewport: { width: 390, height: 844 } };
const DEMO_DAYS = 84;
const TAG = 'W/"years"';
export const NEXT_WORKOUT = '[aria-label^="Open today\'s workout"]';

/** With the demo's members on it. `veteran` is how one of them signs in. */
export const startServer = async (work) => {
  const env = {
    DATABASE: join(work, 'members.db'),
    DATA_FOLDER: join(work, 'data'),
    PORT: '0',
    APP_FOLDER: 'dist',
  };
  const told = await run('node', ['scripts/demo.mjs'], { label: 'Making members', quiet: true, env });
  const veteran = {
    email: 'priya@demo.example',
    password: /password of all of them: (\S+)/.exec(told)[1],
  };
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
  return { url, veteran, stop: () => server.kill() };
};

/** The same weeks again and again, each time further back. */
const repeated = (sessions, count) =>
  Array.from({ length: count }, (_, index) => {
    const times = Math.floor(index / sessions.length);
    const earlier = (date) =>
      new Date(Date.parse(date) - times * DEMO_DAYS * 86_400_000).toISOString().slice(0, date.length);
    return JSON.parse(JSON.stringify(sessions[index % sessions.length]), (key, value) => {
      if (key === 'id') return value.slice(0, -4) + String(times).padStart(4, '0');
      return typeof value === 'string' && /^\d{4}-\d\d-\d\d(T.*Z)?$/.test(value) ? earlier(value) : value;
    });
  });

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
 * For each number of past workouts a browser that has shown Today before. `saved` is what it keeps, and `workout` the name
 * of the next workout.
 */
export const openPhones = async (browser, { url, veteran }, counts) => {
  process.env.BASE = url;
  const require = createRequire(import.meta.url);
  require('tsx/cjs');
  const { api, logIn, newAccount, register } = require('../e2e/journey.ts');
  const { tokens } = await api('/auth/login', { body: veteran });
  const { items } = await api('/workout-sessions', { token: tokens.accessToken });
  const sessions = items.filter(({ status }) => status === 'completed');

  const account = newAccount();
  const token = await register(account);
  // This goal leads to a programme without fixed days: there is a workout whenever this runs.
  await api('/users/me/onboarding', { token, method: 'PUT', body: { goals: ['Reduce Stress'] } });
  await api('/plans/generate', { token, method: 'POST' });
  const profile = await api('/users/me', { token });

  const openPhone = async (count) => {
    const context = await browser.newContext(PHONE);
    const page = await context.newPage();
    const answer = { json: { items: repeated(sessions, count) }, headers: { etag: TAG } };
    await context.route('**/api/workout-sessions', (route) =>
      route.fulfill(route.request().headers()['if-none-match'] === TAG ? { status: 304 } : answer),
    );
    await page.goto(url);
    await logIn(page, account);
    const next = page.locator(NEXT_WORKOUT);
    await next.waitFor();
    // Answers are saved a second after they came.
    await page.waitForTimeout(4000);
    const workout = (await next.getAttribute('aria-label')).replace(/^Open today's workout\W*/, '');
    const saved = { ...(await storageOf(page)), answers: { '/api/users/me': profile } };
    await page.close();
    return { count, context, workout, saved };
  };
  return Promise.all(counts.map(openPhone));
};
