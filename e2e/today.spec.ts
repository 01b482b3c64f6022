import type { Page } from '@playwright/test';
import {
  type Account,
  api,
  expect,
  expectAccessible,
  goOffline,
  leaveAndReturn,
  logIn,
  newAccount,
  registerWithPlan,
  test,
} from './journey';

type NextWorkout = { week: { todayIsRest: boolean } | null; workout: { name: string } | null };

const DAY = 24 * 60;
const TEN_IN_THE_MORNING = 10 * 60;

/** Until that time of the day comes next in India. */
const minutesUntil = (timeOfDay: number, now: string) => {
  const passed = Math.floor(Date.parse(now) / 60_000 + 330) % DAY;
  return (timeOfDay - passed + DAY) % DAY;
};

/** Signs in a member with a plan, in the morning of a day on which it has a workout: hours may pass in it. */
const openOnTrainingDay = async (page: Page, account: Account = newAccount()) => {
  const token = await registerWithPlan(account);
  const next = async () =>
    (await api<{ nextWorkout: NextWorkout }>('/plans/current/next-workout?tzOffsetMinutes=-330', { token }))
      .nextWorkout;
  const wait = (minutes: number) =>
    api<{ now: string }>('/test-controls/clock', { token, body: { minutes } });
  let { now } = await wait(0);
  ({ now } = await wait(minutesUntil(TEN_IN_THE_MORNING, now)));
  while ((await next()).week?.todayIsRest) ({ now } = await wait(DAY));
  await page.clock.install({ time: now });
  await page.goto('/');
  await logIn(page, account);
  const workout = (await next()).workout?.name ?? '';
  await expect(page.getByRole('button', { name: `Open today's workout, ${workout}` })).toBeVisible();
  return { token, workout, now: new Date(now) };
};

const dateOf = (time: Date) =>
  new RegExp(time.toLocaleDateString('en-GB', { day: 'numeric', month: 'long', timeZone: 'Asia/Kolkata' }));

test('says in the morning what to do next', async ({ page }) => {
  const { workout, now } = await openOnTrainingDay(page);
  await expect(page.getByText(dateOf(now))).toBeVisible();
  await expect(page.getByText(/^Week 1 of \d+$/)).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Start Workout' }).click();
  await expect(page.getByRole('heading', { name: workout }).last()).toBeVisible();
  // The way back leads through the workouts' own first page.
  await page.goBack();
  await page.getByRole('tab', { name: 'Today' }).last().click();
  await expect(page.getByRole('button', { name: 'Start Workout' })).toBeVisible();
});

test('still helps in flight mode after a restart', async ({ page }) => {
  const { workout } = await openOnTrainingDay(page);
  await page.getByRole('tab', { name: 'Food' }).click();
  await expect(page.getByText('Daily total')).toBeVisible();
  await page.getByRole('tab', { name: 'Today' }).click();
  // Long enough for the answers to be saved, and too old to be shown without asking for them again.
  await page.clock.fastForward('01:00:00');
  await goOffline(page);
  await expect(page.getByText("You're offline")).toBeVisible();
  await expectAccessible(page);
  const strip = await page.getByText('No internet connection').boundingBox();
  const title = await page.getByRole('heading', { name: 'Today' }).boundingBox();
  expect(title!.y, 'the strip covers no title').toBeGreaterThan(strip!.y + strip!.height);
  for (const restart of ['first', 'second']) {
    await page.reload();
    await expect(page.getByText("You're offline"), `${restart} restart`).toBeVisible({ timeout: 20_000 });
    await expect(page.getByText(/^Last synced .* 1h/)).toBeVisible();
    await expect(page.getByRole('heading', { name: workout })).toBeVisible();
  }
  await expectAccessible(page);

  // What was seen before can be read; what the server alone can do says so.
  await page.getByRole('tab', { name: 'Food' }).click();
  await expect(page.getByText('Daily total')).toBeVisible();
  await page.getByRole('tab', { name: 'Today' }).click();
  await page.getByRole('button', { name: 'Start cached workout' }).click();
  await expect(page.getByText('Starting a workout needs a connection.')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Start Workout' }).click();
  await expect(page.getByRole('dialog', { name: "Couldn't start workout" })).toContainText(
    'Check your connection and try again.',
  );
});

test("switches to the coach's programme once the member accepts", async ({ page }) => {
  const { token } = await openOnTrainingDay(page);
  await api('/test-controls/coach', {
    token,
    body: {
      fullName: 'Neha Kulkarni',
      proposal: { programId: 'prog-quvera-calm-mobile', note: 'A quieter month.' },
    },
  });
  await page.reload();
  await expect(page.getByText('Note from your coach: A quieter month.')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Accept' }).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('dialog').getByRole('button', { name: 'Accept' }).click();
  await expect(page.getByText(/^You're on .+ now$/)).toBeVisible();
  await expect(page.getByText('Note from your coach: A quieter month.')).toBeHidden();
  const { plan } = await api<{ plan: { programId: string } }>('/plans/current', { token });
  expect(plan.programId).toBe('prog-quvera-calm-mobile');
});

test('turns to the new day while the app is open', async ({ page }) => {
  const { token, now } = await openOnTrainingDay(page);
  const tomorrow = new Date(now.getTime() + DAY * 60_000);
  await api('/test-controls/clock', { token, body: { minutes: DAY } });
  await page.clock.setSystemTime(tomorrow);
  await leaveAndReturn(page);
  await expect(page.getByText(dateOf(tomorrow))).toBeVisible();
});
