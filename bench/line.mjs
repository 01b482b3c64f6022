import { setTimeout as sleep } from 'node:timers/promises';
import { journeys, LIVES, NEXT_WORKOUT, PHONE } from './members.mjs';
import { openSlowLine } from './slowLine.mjs';

const ROUNDS = 3;
/** Whoever has asked for nothing in this time has what they want. */
const QUIET_MS = 3000;

const nextWorkout = (page) => page.locator(NEXT_WORKOUT).waitFor();
const press = (place, name) => place.getByRole('button', { name }).last().click();
const answer = (page, name) => press(page.getByRole('dialog'), name);
const openToday = (page) => page.getByRole('tab', { name: 'Today' }).last().click();
const openMonth = async (page) => {
  await page.getByRole('tab', { name: 'Workouts' }).last().click();
  await page.getByRole('tab', { name: 'History' }).last().click();
  await page.getByText(/Active\sDays?$/).waitFor();
};
const train = async (page) => {
  await page.locator(NEXT_WORKOUT).click();
  await press(page, 'Start Workout');
  await press(page, /^Log set \d+$/);
};

/** Whoever trains three days a week opens the app after this. */
const PAUSE_MS = 2 * 24 * 60 * 60_000;

/** What a member waits for, from a tap on. What leads there isn't timed. */
const STEPS = [
  {
    what: 'signed in, next workout',
    isOnNewPhone: true,
    wait: async (page, account) => {
      await journeys().logIn(page, account);
      await nextWorkout(page);
    },
  },
  {
    what: 'opened again, next workout',
    wait: async (page) => {
      await page.reload();
      await nextWorkout(page);
    },
  },
  {
    what: 'workout discarded, Today',
    prepare: async (page) => {
      await train(page);
      await press(page, 'Abandon workout');
    },
    wait: async (page) => {
      await answer(page, 'Discard workout');
      await page.waitForURL('**/train');
      await openToday(page);
      await nextWorkout(page);
    },
  },
  {
    what: 'workout finished, Today',
    prepare: async (page) => {
      await train(page);
      await press(page, 'Finish workout');
    },
    wait: async (page) => {
      await answer(page, 'Finish workout');
      await press(page, 'Back to Workouts');
      await openToday(page);
      await page.getByText('WORKOUT COMPLETED').waitFor();
    },
  },
  {
    what: "signed in, this month's workouts",
    isOnNewPhone: true,
    wait: async (page, account) => {
      await journeys().logIn(page, account);
      await openMonth(page);
    },
  },
  {
    what: 'Progress, with its photos',
    prepare: (page) => page.getByRole('tab', { name: 'More' }).last().click(),
    wait: async (page) => {
      await page
        .getByRole('button', { name: /^Progress/ })
        .first()
        .click();
      await page.getByText(/^\d+\sphotos/).waitFor();
    },
  },
  {
    what: "opened after two days, this month's workouts",
    prepare: (page) => page.clock.install({ time: Date.now() + PAUSE_MS }),
    wait: async (page) => {
      await page.reload();
      await openMonth(page);
    },
  },
];

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** Gives what has come until then. */
const untilQuiet = async (line) => {
  let bytes = 0;
  do bytes += line.take().bytes;
  while ((await sleep(QUIET_MS)) || line.isBusy());
  return bytes + line.take().bytes;
};

/** Each step of one member. */
const timeSteps = async (browser, line, account) => {
  const found = [];
  let page;
  for (const { isOnNewPhone, prepare, wait } of STEPS) {
    if (isOnNewPhone) {
      await page?.context().close();
      page = await (await browser.newContext(PHONE)).newPage();
      await page.goto(line.url);
    }
    await prepare?.(page);
    await untilQuiet(line);
    const begun = performance.now();
    await wait(page, account);
    const seconds = (performance.now() - begun) / 1000;
    found.push({ seconds, ...line.take(), later: await untilQuiet(line) });
  }
  await page.context().close();
  return found;
};

/** How much longer a member of many years waits on a slow network than a new one. */
export const timeOnSlowLine = async ({ browser, server }) => {
  const line = await openSlowLine(server.url);
  const members = LIVES.map(() => []);
  let workouts = [];
  // Taken in turns, so that a busy moment of the machine meets all.
  for (let round = 0; round < ROUNDS; round += 1) {
    workouts = [];
    for (const [place, lives] of LIVES.entries()) {
      const member = await server.newMember(lives);
      workouts.push(member.workouts);
      members[place].push(await timeSteps(browser, line, member.account));
    }
  }
  line.close();
  console.log(`| at 50 kB/s and 300 ms an answer | after ${workouts.join(' workouts | after ')} workouts |`);
  console.log('| --- | --- | --- |');
  for (const [step, { what }] of STEPS.entries()) {
    const cells = members.map((rounds) => {
      const of = (measure) => median(rounds.map((steps) => steps[step][measure]));
      const [now, later] = ['bytes', 'later'].map((measure) => (of(measure) / 1000).toFixed(1));
      return `${of('seconds').toFixed(1)} s, ${of('requests')} requests, ${now} kB, later ${later} kB`;
    });
    console.log(`| ${what} | ${cells.join(' | ')} |`);
  }
};
