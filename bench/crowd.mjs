import { setTimeout as sleep } from 'node:timers/promises';
import { Worker } from 'node:worker_threads';

const MEMBERS = 99;
const LASTS_MS = 8000;
/** For so long a member looks at what has come. */
const LOOKS_MS = 3000;
const PAGE = ['/water-logs/today', '/meal-logs/today', '/plans/current/next-workout', '/reminders'];
const AT_ONCE = 20;
const PATIENCE_MS = 300;

const QUESTION = { content: 'How did I sleep this week?' };
const LONG_LIST = { goals: Array(99_000).fill(1) };
const LONG_MEAL = { mealType: 'lunch', description: 'rice and dal '.repeat(75) };
const LARGE_PHOTO = { imageData: `data:image/jpeg;base64,/9j/${'A'.repeat(900_000)}` };

/** What one more member sends. */
const FLOODS = [
  { what: 'nothing' },
  { what: 'answers of the AI coach', method: 'POST', path: '/ai-coach/messages', body: QUESTION },
  { what: 'healthspan', method: 'GET', path: '/healthspan' },
  { what: 'the whole history', method: 'GET', path: '/workout-sessions' },
  { what: 'a list of 99,000 goals', method: 'PATCH', path: '/users/me/onboarding', body: LONG_LIST },
  { what: 'a meal of 1,000 letters', method: 'POST', path: '/food-estimates', body: LONG_MEAL },
  { what: 'room for a large photo', method: 'POST', path: '/progress-photos', body: LARGE_PHOTO },
];

/** How long others wait while one member is in a hurry. */
export const timeInCrowd = async ({ server }) => {
  const urlOf = (path) => `${server.url}/api${path}`;
  const others = [];
  while (others.length < MEMBERS) others.push(await server.newMember(1));

  /** Gives how long each answer took. */
  const waitsOf = async ({ token }) => {
    const waits = [];
    const ends = performance.now() + LASTS_MS;
    await sleep(Math.random() * LOOKS_MS);
    while (performance.now() < ends) {
      for (const path of PAGE) {
        const begun = performance.now();
        await (await fetch(urlOf(path), { headers: { authorization: `Bearer ${token}` } })).arrayBuffer();
        waits.push(performance.now() - begun);
      }
      await sleep(LOOKS_MS);
    }
    return waits;
  };

  console.log(
    `| one member asks for, ${AT_ONCE} at a time | half wait | 99 of 100 | over ${PATIENCE_MS} ms |`,
  );
  console.log('| --- | --- | --- | --- |');
  for (const { what, path, ...request } of FLOODS) {
    const { token } = await server.newMember(10);
    const workerData = { ...request, url: urlOf(path), token, atOnce: AT_ONCE, lastsMs: LASTS_MS };
    const flood = path && new Worker(new URL('./flood.mjs', import.meta.url), { workerData });
    const waits = (await Promise.all(others.map(waitsOf))).flat().sort((a, b) => a - b);
    await flood?.terminate();
    const at = (part) => `${Math.round(waits[Math.floor(waits.length * part)])} ms`;
    const late = waits.filter((wait) => wait > PATIENCE_MS).length / waits.length;
    console.log(`| ${what} | ${at(0.5)} | ${at(0.99)} | ${(100 * late).toFixed(0)} % |`);
  }
};
