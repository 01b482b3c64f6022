import type { Page } from '@playwright/test';
import {
  api,
  expect,
  expectAccessible,
  goOffline,
  newAccount,
  register,
  signIn,
  tapNotification,
  test,
} from './journey';

type Log = { durationMinutes: number; type: string; note: string };

/** Opens a page of the Recover tab, with a clock that the journey moves on. */
const openAt = async (page: Page, path: string) => {
  const account = newAccount();
  const token = await register(account);
  await page.clock.install();
  await signIn(page, account, path);
  const logs = async () => (await api<{ items: Log[] }>('/mindfulness-logs/today', { token })).items;
  return { logs };
};
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const startRoutine = async (page: Page, id: string) => {
  const opened = await openAt(page, `/recovery/routine?routineId=${id}`);
  await page.getByRole('button', { name: /^Start / }).click();
  return opened;
};

test('from the library through a whole routine to the minutes of the day', async ({ page }) => {
  const { logs } = await openAt(page, '/recovery/yoga');
  await expect(page.getByRole('heading', { name: 'Yoga & Mobility' })).toBeVisible();
  await expectAccessible(page);
  await press(page, 'View session');
  await expect(page.getByRole('heading', { name: 'Your sequence' })).toBeVisible();
  await expectAccessible(page);
  await press(page, 'Start 15-minute session');
  await expect(page.getByText('Guided session · Pose 1 of 5')).toBeVisible();
  await expectAccessible(page);
  await page.clock.runFor('15:00');
  await expect(page.getByText('15:00 of guided time')).toBeVisible();
  await expect(page.getByText(/^Logged as a mindfulness session/)).toBeVisible();
  await expectAccessible(page);
  expect(await logs()).toMatchObject([{ durationMinutes: 15, type: 'yoga', note: 'Gentle Yoga' }]);

  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await expect(page.getByRole('heading', { name: 'Yoga & Mobility' })).toBeVisible();
  await page.goBack();
  await expect(page.getByText('15:00 of guided time')).toBeHidden();
});

test('a pause, a skipped step, the voice on, and an end at 59 and at 60 seconds', async ({ page }) => {
  const { logs } = await startRoutine(page, 'shoulder-hamstring-mobility');
  const seconds = (count: number) => page.clock.runFor(count * 1000);
  await page.getByRole('switch', { name: 'Voice guidance off' }).click();
  await expect(page.getByRole('switch', { name: 'Voice guidance on' })).toBeChecked();
  await seconds(10);
  await press(page, 'Pause session');
  const paused = await page.getByText(/^Paused\s· 00:\d\d\sleft$/).innerText();
  await seconds(60);
  await expect(page.getByText(paused, { exact: true })).toBeVisible();
  await press(page, 'Resume session');
  await press(page, 'Skip step');
  await expect(page.getByText('Guided session · Step 2 of 5')).toBeVisible();

  await press(page, 'End session');
  await expect(page.getByText("End this session? Under a minute isn't logged.")).toBeVisible();
  await expectAccessible(page);
  await seconds(51);
  await expect(page.getByRole('button', { name: 'End without logging' })).toBeVisible();
  await press(page, 'End & log');
  await expect(page.getByText('Guided session · Step 2 of 5')).toBeHidden();
  await expect.poll(logs).toMatchObject([{ durationMinutes: 1, type: 'mobility' }]);
});

for (const [path, start, running] of [
  ['/recovery/routine?routineId=gentle-yoga', 'Start 15-minute session', 'Pause session'],
  ['/recovery/breathing', 'Begin', 'Pause breathing'],
] as const) {
  test(`a thumb at the edge of the screen doesn't take minutes away: ${running}`, async ({ page }) => {
    const { logs } = await openAt(page, path);
    await press(page, start);
    await expect(page.getByRole('button', { name: running })).toBeVisible();
    await page.clock.runFor(75_000);
    const end = page.getByRole('button', { name: 'End & log' });
    for (const isAsked of [true, false, true]) {
      await page.goBack();
      await expect(end).toBeVisible({ visible: isAsked });
    }
    await press(page, 'End & log');
    await expect(page.getByRole('button', { name: running })).toBeHidden();
    await expect.poll(logs).toMatchObject([{ durationMinutes: 1 }]);
  });
}

test('two runs of breathing in a row; a log whose answer is lost counts once', async ({ page }) => {
  const { logs } = await openAt(page, '/recovery/breathing');
  await press(page, '1 min');
  await expectAccessible(page);
  await press(page, 'Begin');
  await expect(page.getByText('Breathe in', { exact: true })).toBeVisible();
  await expectAccessible(page);
  await page.clock.runFor(60_000);
  await expect(page.getByText(/^Logged as a mindfulness session/)).toBeVisible();
  await expectAccessible(page);

  await press(page, 'Again');
  await press(page, 'Box');
  await press(page, 'Begin');
  // The log arrives, but nobody hears of it.
  await page.route('**/api/mindfulness-logs', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await page.clock.runFor(60_000);
  await expect(page.getByText('Check your connection and try again.')).toBeVisible();
  await page.unroute('**/api/mindfulness-logs');
  await press(page, 'Retry logging');
  await expect(page.getByText(/^Logged as a mindfulness session/)).toBeVisible();
  expect((await logs()).map(({ note }) => note).sort()).toEqual(['Box breathing', 'Easy paced breathing']);
});

test('whoever closes a finished practice before its log has failed is told', async ({ page }) => {
  await openAt(page, '/recovery/breathing');
  await press(page, '1 min');
  await press(page, 'Begin');
  let refuse = () => {};
  const isRefused = new Promise<void>((resolve) => {
    refuse = resolve;
  });
  await page.route('**/api/mindfulness-logs', async (route) => {
    await isRefused;
    await route.abort();
  });
  await page.clock.runFor(60_000);
  await expect(page.getByText('Logging your session...')).toBeVisible();
  await press(page, 'Done');
  await expect(page.getByText('Nicely done')).toBeHidden();
  refuse();
  await expect(page.getByRole('alert')).toHaveText('Mindfulness: check your connection and try again.');
});

test('whoever follows a notification finds the practice waiting, and no minute counted without them', async ({
  page,
}) => {
  const { logs } = await startRoutine(page, 'gentle-yoga');
  await expect(page.getByText('Guided session · Pose 1 of 5')).toBeVisible();
  await page.clock.runFor(90_000);
  const deliveredAt = await page.evaluate(() => Date.now());
  await tapNotification(page, { kind: 'medication', medicationId: 'm1', time: '08:00' }, deliveredAt);
  await expect(page.getByRole('heading', { name: 'Gentle Yoga' })).toBeHidden();
  await page.clock.runFor('15:00');
  await page.getByRole('tab', { name: 'Recovery' }).click();
  await expect(page.getByRole('button', { name: 'Resume session' })).toBeVisible();
  await expect(page.getByText(/^Paused\s· 01:\d\d\sleft$/)).toBeVisible();
  expect(await logs()).toEqual([]);
});

test('no notice closes a practice that runs, only the member does', async ({ page }) => {
  const { logs } = await startRoutine(page, 'gentle-yoga');
  await page.clock.runFor('14:00');
  const follow = async (deepLink: string) =>
    tapNotification(page, { deepLink }, await page.evaluate(() => Date.now()));
  const time = page.getByText(/^14:\d\d elapsed$/);
  await follow('quvera://recovery');
  await expect(time).toBeVisible();
  await follow('quvera://recovery/devices');
  await expect(time).toBeHidden();
  await follow('quvera://recovery');
  await expect(time).toBeVisible();
  await press(page, 'Resume session');
  await page.clock.runFor('01:10');
  await expect(page.getByText('15:00 of guided time')).toBeVisible();
  await expect.poll(logs).toMatchObject([{ durationMinutes: 15, type: 'yoga' }]);
  await press(page, 'Done');
  await expect(page.getByText('15:00 of guided time')).toBeHidden();
});

test('whoever ends a session without a network is told that it was not logged', async ({ page }) => {
  await startRoutine(page, 'gentle-yoga');
  await expect(page.getByText('Guided session · Pose 1 of 5')).toBeVisible();
  await page.clock.runFor(90_000);
  await goOffline(page);
  // The second tap of a hasty finger falls on what lies there by then, which would throw the session away.
  await page.getByRole('button', { name: 'End session' }).dblclick();
  await page.clock.runFor(1000);
  await press(page, 'End & log');
  await expect(page.getByRole('alert')).toHaveText("Couldn't log this session.");
});
