import { NEXT_WORKOUT } from './members.mjs';

const ROUNDS = 7;
/** How much slower a cheap phone is. */
const SLOWDOWN = 4;
/** By then a page stands still. */
const SETTLED_MS = 1500;

const tab = (name) => (page) => page.getByRole('tab', { name });
const button = (name) => (page) => page.getByRole('button', { name });

/** One after the other, from Today. */
const TAPS = [
  ['Workouts', tab('Workouts')],
  ['Food', tab('Food')],
  ['Recovery', tab('Recovery')],
  ['More', tab('More')],
  ['Today', tab('Today')],
  ['Workouts again', tab('Workouts')],
  ['past workouts', tab('History')],
  ['Today again', tab('Today')],
  ['next workout', (page) => page.locator(NEXT_WORKOUT)],
  ['its start', button('Start Workout')],
  ['a set', button(/^Log set \d+$/)],
  ['the next exercise', button('Next exercise')],
];

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** In milliseconds of the page's own work: what else the machine does meanwhile isn't counted. */
const longestTask = (trace) => {
  const { traceEvents } = JSON.parse(trace);
  const pages = traceEvents
    .filter(({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain')
    .map(({ pid, tid }) => `${pid} ${tid}`);
  const tasks = traceEvents.filter(({ tdur, pid, tid }) => tdur && pages.includes(`${pid} ${tid}`));
  return Math.max(0, ...tasks.map(({ tdur }) => tdur / 1000));
};

/** For how long a tap keeps the app from the next one, on the cheap phone of a member of many years. */
export const timeTaps = async ({ browser, url, phones }) => {
  const { context, count } = phones.at(-1);
  const longest = TAPS.map(() => []);
  for (let round = 0; round < ROUNDS; round += 1) {
    const page = await context.newPage();
    await page.goto(url);
    await page.locator(NEXT_WORKOUT).waitFor();
    await page.waitForTimeout(2 * SETTLED_MS);
    for (const [place, [, find]] of TAPS.entries()) {
      const target = find(page).first();
      await target.click({ trial: true });
      await browser.startTracing(page, { categories: ['toplevel'] });
      await target.click();
      await page.waitForTimeout(SETTLED_MS);
      longest[place].push(SLOWDOWN * longestTask(await browser.stopTracing()));
    }
    // Left running, it would take the next one's place on Today.
    await button('Abandon workout')(page).last().click();
    await page.getByRole('dialog').getByRole('button', { name: 'Discard workout' }).click();
    await page.waitForURL('**/train');
    await page.close();
  }
  console.log(`Longest task after a tap, after ${count} workouts, processor slowed ${SLOWDOWN} times:`);
  for (const [place, [what]] of TAPS.entries()) {
    const times = longest[place];
    console.log(`  ${what}: ${Math.round(median(times))} ms, at worst ${Math.round(Math.max(...times))} ms`);
  }
};
