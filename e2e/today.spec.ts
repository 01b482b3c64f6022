import { api, expect, expectAccessible, goOffline, leaveAndReturn, test } from './journey';
import { DAY, openOnTrainingDay } from './trainingDay';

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
  await page.getByRole('button', { name: 'View workout' }).click();
  await expect(page.getByText('Starting a workout needs a connection.')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Start Workout' }).click();
  await expect(page.getByRole('dialog', { name: 'Workout' })).toContainText(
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

test('leads a new member through the first steps, until the first workout ends them', async ({ page }) => {
  const { token } = await openOnTrainingDay(page);
  await expect(page.getByText('4 of 5 done')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Do your first workout' }).click();
  await expect(page.getByRole('heading', { name: 'Training' })).toBeVisible();

  const { nextWorkout } = await api<{ nextWorkout: { workout: { id: string } } }>(
    '/plans/current/next-workout',
    { token },
  );
  const session = await api<{ id: string }>(`/workouts/${nextWorkout.workout.id}/sessions`, {
    token,
    method: 'POST',
  });
  await api(`/workout-sessions/${session.id}/complete`, { token, method: 'POST' });
  await page.goto('/today');
  await expect(page.getByText('WORKOUT COMPLETED')).toBeVisible();
  await expect(page.getByText('Daily reminders')).toBeVisible();
  await expect(page.getByText('Your setup')).toBeHidden();
});

test('adds a glass of water, in millilitres and in ounces', async ({ page }) => {
  const { token } = await openOnTrainingDay(page);
  await page.getByRole('button', { name: 'Add 250 ml of water' }).click();
  await expect(page.getByText('0.25 L of 2 L logged')).toBeVisible();
  await api('/users/me', { token, method: 'PATCH', body: { unitPreferences: { water: 'oz' } } });
  await page.reload();
  await page.getByRole('button', { name: 'Add 8 oz of water' }).click();
  await expect(page.getByText('17 oz of 68 oz logged')).toBeVisible();
});

test('lists what a day has in store', async ({ page }) => {
  const { token, workout, now } = await openOnTrainingDay(page);
  const tomorrow = new Date(now.getTime() + DAY * 60_000);
  const inIndia = (time: Date, options: Intl.DateTimeFormatOptions) =>
    time.toLocaleDateString('en-IN', { ...options, timeZone: 'Asia/Kolkata' });
  const weekdayOf = (time: Date) => new Date(time.getTime() + 330 * 60_000).getUTCDay();
  const reminder = { category: 'water', hour: 18, minute: 0, playSound: false, isEnabled: true };
  for (const [label, time] of [
    ['Buttermilk', now],
    ['Coconut water', tomorrow],
  ] as const) {
    await api('/reminders', { token, body: { ...reminder, label, daysOfWeek: [weekdayOf(time)] } });
  }
  // They come from elsewhere: a page asks anew for what is older than half a minute.
  await page.clock.fastForward(60_000);
  await page.getByRole('button', { name: "View all of today's reminders" }).click();
  const events = page.getByRole('button', { name: /, (Workout|Hydration)$/ });
  await expect(events).toHaveText([new RegExp(workout), /Buttermilk/]);
  await expectAccessible(page);
  // The week begins on Monday: after a Sunday, the next day is in another one.
  if (weekdayOf(now) === 0) return;
  const day = inIndia(tomorrow, { weekday: 'long', month: 'long', day: 'numeric' });
  await page.getByRole('button', { name: day }).click();
  await expect(events).toHaveText([/Coconut water/]);
});
