import type { Page } from '@playwright/test';
import type { Activity } from '../src/api/activity/activities';
import {
  api,
  expect,
  expectAccessible,
  goOffline,
  goOnline,
  keptOnPhone,
  logIn,
  newAccount,
  register,
  tapNotification,
  test,
} from './journey';

const METRES_PER_DEGREE = 111_195;
/** A phone tells a runner's position about as often. */
const STEP_M = 20;

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

type Kind = Activity['kind'];

/** Signs a member in whose phone knows where it is, and opens the tracker. */
const openTracker = async (
  page: Page,
  kind: Kind,
  { isLocated = true, profile = {} }: { isLocated?: boolean; profile?: object } = {},
) => {
  const account = newAccount();
  const token = await register(account);
  await api('/users/me', { token, method: 'PATCH', body: profile });
  await page.clock.install();
  await page.goto('/');
  await page.context().grantPermissions(isLocated ? ['geolocation'] : []);
  await logIn(page, account);
  await expect(page.getByRole('tab', { name: 'Today' })).toBeVisible();
  await page.goto(`/train/activity?kind=${kind}`);
  await expect(button(page, `Start ${kind}`)).toBeVisible();
  return {
    token,
    saved: async () =>
      (await api<{ items: Activity[] }>('/activities', { token })).items.map(
        ({ id, ...activity }) => activity,
      ),
  };
};

let metresNorth = 0;
/** Moves the phone north at this speed, in seconds of the page's own clock. */
const move = async (page: Page, metres: number, metresPerSecond: number) => {
  const start = await page.evaluate(() => Date.now());
  await page.clock.fastForward((metres / metresPerSecond) * 1000);
  const steps = Array.from({ length: metres / STEP_M + 1 }, (_, index) => ({
    lat: 12 + (metresNorth + index * STEP_M) / METRES_PER_DEGREE,
    lon: 77 + Math.sin((metresNorth + index * STEP_M) / 400) / 1000,
    t: start + ((index * STEP_M) / metresPerSecond) * 1000,
    accuracy: 5,
    altitude: 900 + index / 5,
  }));
  metresNorth += metres;
  await page.evaluate((positions) => {
    for (const detail of positions) window.dispatchEvent(new CustomEvent('quvera:position', { detail }));
  }, steps);
};

test('a run with a pause is saved, found in the list with its route, and deleted', async ({ page }) => {
  const { saved } = await openTracker(page, 'run');
  await expect(page.getByText('Nothing logged yet.')).toBeVisible();
  await expectAccessible(page);

  await button(page, 'Start run').click();
  await move(page, 1200, 4);
  await expect(page.getByText(/^1\.\d\d\skm$/).first()).toBeVisible();
  await expect(page.getByText('Km 1', { exact: true })).toBeVisible();
  await expectAccessible(page);

  // Neither of these ends a recording; both lead back to it.
  const ways = [
    () => page.getByRole('tab', { name: 'Workouts' }).click(),
    () => tapNotification(page, { deepLink: 'quvera://train/plan-proposal' }),
  ];
  for (const goToFirstScreen of ways) {
    await goToFirstScreen();
    await expect(button(page, 'Pause')).toBeVisible();
    await button(page, 'Open workout preferences').click();
    await expect(button(page, 'Pause')).toBeHidden();
    await goToFirstScreen();
    await expect(button(page, 'Pause')).toBeVisible();
  }

  await button(page, 'Pause').click();
  await page.clock.fastForward(600_000);
  await button(page, 'Resume').click();
  await move(page, 1000, 4);
  await expect(page.getByText('Km 2', { exact: true })).toBeVisible();

  await button(page, 'Lock controls').click();
  await expect(button(page, 'Pause')).toBeDisabled();
  const lock = button(page, 'Controls locked. Press and hold to unlock.');
  await lock.click();
  await expect(button(page, 'Pause')).toBeDisabled();
  await lock.focus();
  await page.keyboard.down('Enter');
  await page.clock.runFor(1000);
  // A key that is held repeats itself.
  await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  await expect(button(page, 'Lock controls')).toBeVisible();

  await button(page, 'Finish and save').click();
  await page.getByRole('textbox', { name: 'Notes (optional)' }).fill(' Cool morning ');
  await expectAccessible(page);
  await button(page, 'Save run').click();
  await expect(page.getByText('Run saved')).toBeVisible();
  const [run] = await saved();
  expect(run).toMatchObject({ kind: 'run', source: 'tracked', hasRoute: true, notes: 'Cool morning' });
  expect(run!.distanceMeters).toBeGreaterThan(2150);
  expect(run!.distanceMeters).toBeLessThan(2500);
  expect(Math.abs(run!.durationSeconds - 550)).toBeLessThan(30);

  await button(page, /^Run on .*, 2\.\d\d km$/).click();
  await expect(page.getByRole('img', { name: 'Route preview' }).locator('path')).toHaveAttribute(
    'd',
    /^M.+L/,
  );
  await expect(page.getByText('Cool morning')).toBeVisible();
  await expectAccessible(page);
  const asked: string[] = [];
  page.on('request', (request) => asked.push(`${request.method()} ${new URL(request.url()).pathname}`));
  await button(page, 'Delete activity').click();
  await page
    .getByRole('dialog', { name: 'Delete activity?' })
    .getByRole('button', { name: 'Delete' })
    .click();
  await expect(page.getByText('Nothing logged yet.')).toBeVisible();
  expect(await saved()).toEqual([]);
  expect(asked.filter((line) => /^GET .*\/activities\/(?!summary)/.test(line))).toEqual([]);
});

test('a ride of a member who thinks in miles, from day into night', async ({ page }) => {
  await page.emulateMedia({ colorScheme: 'light' });
  const { saved } = await openTracker(page, 'ride', { profile: { unitPreferences: { distance: 'mi' } } });
  await button(page, 'Start ride').click();
  await move(page, 2000, 8);
  await page.emulateMedia({ colorScheme: 'dark' });
  await move(page, 1200, 8);
  await expect(button(page, 'Pause')).toBeVisible();
  await expect(page.getByText(/^(1\.9|2\.0)\d\smi$/)).toBeVisible();
  await expect(page.getByText(/^1\d\.\d mph$/)).toBeVisible();
  await expectAccessible(page);
  await page.context().grantPermissions(['geolocation', 'clipboard-read', 'clipboard-write']);
  await button(page, 'Share my location').click();
  await expect(page.getByText('Copied!')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(
    /on a ride\..*q=12\.\d{5},7\d\.\d{5} /,
  );
  await button(page, 'Finish and save').click();
  await button(page, 'Save ride').click();
  await expect(button(page, /^Ride on .* mi$/)).toBeVisible();
  expect((await saved())[0]!.distanceMeters).toBeGreaterThan(3100);
});

test('without location a run is timed, and its distance typed in', async ({ page }) => {
  const { saved } = await openTracker(page, 'run', { isLocated: false });
  await button(page, 'Start run').click();
  await expect(page.getByText('Location access is off')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Track manually').click();
  await button(page, 'Start run').click();
  await page.clock.fastForward(65 * 60_000);
  await expect(page.getByText(/^1:05:\d\d$/)).toBeVisible();
  await button(page, 'Finish and save').click();
  await button(page, 'Save run').click();
  await expect(page.getByText('Enter the distance in km (0.01 to 1000).')).toBeVisible();
  await page.getByRole('textbox', { name: 'Distance (km)' }).fill('10,5 km');
  await button(page, 'Save run').click();
  await expect(page.getByText('Run saved')).toBeVisible();
  expect(await saved()).toMatchObject([{ source: 'manual', distanceMeters: 10_500, hasRoute: false }]);

  // Once it is saved, the phone shows it without a network.
  await page.goto('/train/history');
  await expect(button(page, 'Outdoor Run, Completed')).toBeVisible();
  const isKept = async () => {
    await page.clock.runFor(1000);
    const kept = await keptOnPhone(page);
    return kept.includes('"distanceMeters":10500') && kept.includes('"queryKey":["workoutHistory"]');
  };
  await expect.poll(isKept).toBe(true);
  await goOffline(page);
  await page.reload();
  await expect(button(page, 'Outdoor Run, Completed')).toBeVisible();
});

test('a run whose first answer was lost is there once', async ({ page }) => {
  const { saved } = await openTracker(page, 'run');
  await button(page, 'Start run').click();
  await move(page, 400, 4);
  await button(page, 'Finish and save').click();
  await page.route('**/api/activities', async (route) => {
    await route.fetch();
    await route.abort('connectionreset');
  });
  await button(page, 'Save run').click();
  await expect(page.getByText(/^Saved on this phone/).first()).toBeVisible();
  expect(await saved()).toHaveLength(1);
  await page.unroute('**/api/activities');
  await button(page, 'Save run').click();
  await expect(page.getByText('Run saved')).toBeVisible();
  await expect(button(page, 'Start run')).toBeVisible();
  expect(await saved()).toHaveLength(1);
});

test('a run that ends where there is no signal is saved after a restart', async ({ page }) => {
  const { saved } = await openTracker(page, 'run');
  await button(page, 'Start run').click();
  await move(page, 400, 4);
  await goOffline(page);
  await button(page, 'Finish and save').click();
  await button(page, 'Save run').click();
  await expect(page.getByText(/^Saved on this phone/).first()).toBeVisible();

  await page.reload();
  await expect(page.getByText('Waiting to sync')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Back').click();
  await goOnline(page);
  await expect(page.getByText('Run saved')).toBeVisible();
  expect(await saved()).toMatchObject([{ source: 'tracked', hasRoute: true }]);
  await page.goto('/train/activity?kind=run');
  await expect(button(page, /^Run on .* km$/)).toHaveCount(1);
  await expect(page.getByText('Waiting to sync')).toBeHidden();
});
