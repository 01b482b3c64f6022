import type { Page } from '@playwright/test';
import type { DeviceSyncSample } from '../src/api/health/deviceSync';
import { addDays } from '../src/lib/dates/calendarDates';
import {
  api,
  expect,
  expectAccessible,
  goOffline,
  goOnline,
  leaveAndReturn,
  logIn,
  newAccount,
  register,
  test,
} from './journey';

const DAY = 24 * 60;
const inIndia = (time: Date) => time.toLocaleDateString('en-CA', { timeZone: 'Asia/Kolkata' });

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** Opens the Recover tab of a new member, whose account something may have happened to before. */
const openHub = async (page: Page, prepare?: (token: string) => Promise<unknown>) => {
  const account = newAccount();
  const token = await register(account);
  await prepare?.(token);
  await page.goto('/');
  await logIn(page, account);
  await page.getByRole('tab', { name: 'Recovery' }).click();
  await expect(page.getByText("Today's Recovery Summary")).toBeVisible();
  return token;
};

/** Ten days on the wrist, today included. */
const wearWatch = async (token: string) => {
  const today = inIndia(new Date());
  const { id } = await api<{ id: string }>('/devices', {
    token,
    body: { provider: 'health_connect', name: 'Health Connect', kind: 'other' },
  });
  const samples = Array.from({ length: 10 }, (_, ago): DeviceSyncSample => {
    const date = addDays(today, -ago);
    return {
      date,
      steps: 6000,
      activeCalories: 250,
      activeMinutes: 25,
      distanceM: 4200,
      restingHr: 58,
      hrvMs: 50,
      sleepHours: 7,
      sleepStart: `${addDays(date, -1)}T17:30:00.000Z`,
      sleepEnd: `${date}T01:00:00.000Z`,
      sleepInBedMin: 450,
      sleepAwakeMin: 30,
      sleepLightMin: 250,
      sleepDeepMin: 80,
      sleepRemMin: 90,
      spo2: 97,
      respiratoryRate: 14.5,
      systolicBp: 118,
      diastolicBp: 76,
      weightKg: 64.2,
      vo2max: 38,
      hrMin: 52,
      hrMax: 120,
      hrAvg: 72,
      hrLatest: 75,
      hrHourly: [{ hour: 3, min: 52, max: 60, avg: 55 }],
      workouts: [
        {
          start: `${addDays(date, -1)}T12:00:00.000Z`,
          end: `${addDays(date, -1)}T12:30:00.000Z`,
          activity: 'run',
          exerciseType: 56,
          distanceM: 5000,
        },
      ],
    };
  });
  await api(`/devices/${id}/sync`, { token, body: { samples } });
};

test('three typed figures are enough, and nothing typed is lost', async ({ page }) => {
  await openHub(page);
  await expect(heading(page, 'Not enough data yet')).toBeVisible();
  await expect(heading(page, 'Connect a device')).toBeVisible();
  await expectAccessible(page);

  await button(page, 'Log recovery').click();
  await field(page, 'Resting heart rate (bpm)').fill('58');
  await field(page, 'Sleep (hrs)').fill('7 h');
  await field(page, 'Soreness (1-5, 1 is best)').fill('2');
  await page.getByRole('switch', { name: 'Add bedtime and wake time' }).click();
  await expect(page.getByText('Went to bed')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Save').click();
  await expect(page.getByText('Sleep must be a number greater than 0.')).toBeVisible();
  await expect(page.getByText('58bpm · 8h', { exact: true })).toBeVisible();
  await expect(field(page, 'Resting heart rate (bpm)')).toHaveValue('');
  await expect(field(page, 'Sleep (hrs)'), 'what could not be read is still there').toHaveValue('7 h');

  await page.goBack();
  await expect(heading(page, 'Slept 8h 00m')).toBeVisible();
  await expect(page.getByText('Ready to train')).toBeVisible();
  await button(page, /^Sleep, 8h 00m/).click();
  await expect(page.getByText('1 of 1')).toBeVisible();
  await expectAccessible(page);
  await page.goBack();

  // In the evening, on a slow network, by a member who doesn't wait.
  await button(page, /^Log today's recovery/).click();
  await field(page, 'Energy (1-5, 5 is best)').fill('4');
  await page.route('**/api/recovery', async (route) => {
    if (route.request().method() === 'PUT') await new Promise((resolve) => setTimeout(resolve, 1000));
    await route.continue();
  });
  await button(page, 'Save').click();
  await page.goBack();
  await expect(page.getByText(/Based on sleep, resting heart rate, energy and soreness/)).toBeVisible();
  await expect(heading(page, 'Slept 8h 00m')).toBeVisible();
});

test('a refused entry stays in the form, and a session counts at once', async ({ page }) => {
  await openHub(page);
  await button(page, /^Log today's recovery/).click();
  await field(page, 'Soreness (1-5, 1 is best)').fill('9');
  await button(page, 'Save').dblclick();
  await expect(page.getByText('Soreness goes from 1 to 5.')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'OK').click();
  await expect(page.getByText('Soreness goes from 1 to 5.')).toBeHidden();
  await expect(field(page, 'Soreness (1-5, 1 is best)')).toHaveValue('9');

  await field(page, 'Duration (min)').fill('10');
  await button(page, 'Log session').dblclick();
  await expect(page.getByText(/^10\smin logged today/)).toBeVisible();
  await expect(field(page, 'Duration (min)')).toHaveValue('');
});

test('every card of a member with a watch leads to its page and back', async ({ page }) => {
  await openHub(page, wearWatch);
  await expect(heading(page, 'Slept 7h 00m')).toBeVisible();
  await expect(page.getByText('Health Connect · Synced Just now')).toBeVisible();
  await expect(heading(page, 'Connect a device')).toBeHidden();
  await expectAccessible(page);

  const cards: [RegExp, string, string][] = [
    [/^Calories: 250/, 'Calories', '250 kcal'],
    [/^Steps: 6000/, 'Steps', '42,000'],
    [/^Active min: 25/, 'Active min', '25 min'],
    [/^4.20 km walked/, 'Distance', '29.4 km'],
    [/^Sleep, 7h 00m/, 'Sleep', '0 of 7'],
    [/^Heart rate$/, 'Heart rate', '52–120 bpm'],
    [/^Blood oxygen: 97%/, 'Blood oxygen', '97 %'],
    [/^Blood pressure: 118\/76/, 'Blood pressure', '118/76'],
    [/^HRV: 50 ms/, 'HRV', '50 ms'],
    [/^Breathing rate: 14.5/, 'Breathing rate', '14.5 /min'],
    [/^Weight: 64.2 kg/, 'Weight', '64.2 kg'],
    [/^VO₂ max: 38/, 'VO₂ max', '38 ml/kg/min'],
    [/^Recovery trends/, 'Recovery trends', '50 ms'],
    [/^See all$/, 'Workouts from your watch', '30 min · 5.00 km · 6:00 /km'],
  ];
  for (const [card, title, figure] of cards) {
    await button(page, card).click();
    await expect(page.getByRole('heading', { level: 1, name: title, exact: true })).toBeVisible();
    await expect(page.getByText(figure, { exact: true }).last()).toBeVisible();
    if (['Steps', 'Sleep', 'Heart rate', 'Recovery trends', 'Workouts from your watch'].includes(title)) {
      await expectAccessible(page);
    }
    await button(page, 'Back').click();
    await expect(page).toHaveURL('/recovery');
  }
});

test('what the server refuses leaves the rest as it is', async ({ page }) => {
  const refuse = (path: string) => page.route(path, (route) => route.fulfill({ status: 500, body: '{}' }));
  await refuse('**/api/recovery/readiness');
  await refuse('**/api/recovery/summary');
  await openHub(page, wearWatch);
  await expect(page.getByText("Couldn't load your readiness.")).toBeVisible();
  await expect(button(page, /^Sleep, 7h 00m/)).toBeVisible();
  await expect(button(page, /^Steps: 6000/)).toBeVisible();
  // Nobody is told to connect a watch that they may well wear.
  await expect(heading(page, 'Connect a device')).toBeHidden();
  await expect(page.getByText(/no synced device/i)).toBeHidden();
  await expectAccessible(page);

  await page.unrouteAll();
  await button(page, 'Refresh').click();
  await expect(heading(page, 'Slept 7h 00m')).toBeVisible();
  await expect(page.getByText('Health Connect · Synced Just now')).toBeVisible();
});

test("yesterday's score never stands as today's", async ({ page }) => {
  const now = new Date();
  await page.clock.install({ time: now });
  const token = await openHub(page, wearWatch);
  await expect(page.getByText('Ready to train')).toBeVisible();

  await goOffline(page);
  await api('/test-controls/clock', { token, body: { minutes: DAY } });
  await page.clock.setSystemTime(new Date(now.getTime() + DAY * 60_000));
  await leaveAndReturn(page);
  await expect(page.getByText('Ready to train')).toBeHidden();
  await expect(page.getByText("Couldn't load your readiness.")).toBeVisible();
  await expect(page.getByText('Night before last')).toBeVisible();

  await goOnline(page);
  await expect(heading(page, 'Not enough data yet')).toBeVisible();
  await expect(button(page, /^Steps: -/)).toBeVisible();
});

test('a day that begins under an open page is asked for at once', async ({ page }) => {
  await page.clock.install();
  await openHub(page);
  await page.getByRole('tab', { name: 'Food' }).click();
  const midnight = await page.evaluate(() => new Date().setHours(24, 0, 0, 0));
  await page.clock.setSystemTime(midnight - 5000);
  await leaveAndReturn(page);
  const asked = page.waitForRequest(/meal-logs(\/|%2F)today/, { timeout: 5000 });
  await page.clock.runFor(6000);
  await asked;
});
