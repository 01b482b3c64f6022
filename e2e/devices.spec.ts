import type { Page } from '@playwright/test';
import type { DeviceSyncBatch, DeviceSyncSample } from '../src/api/health/deviceSync';
import type { Device } from '../src/api/health/devices';
import type { HealthConnection } from '../src/api/health/healthConnections';
import type { RecoveryTrends } from '../src/api/health/recovery';
import {
  type Account,
  api,
  expect,
  expectAccessible,
  goOffline,
  goOnline,
  leaveAndReturn,
  logIn,
  newAccount,
  onChange,
  register,
  test,
} from './journey';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const toast = (page: Page, text: string | RegExp) => page.getByRole('alert').filter({ hasText: text });

const SIXTEEN_MINUTES = 16 * 60_000;

/** The uploads that leave the page, as they were sent. */
const uploadsOf = (page: Page) => {
  const uploads: DeviceSyncBatch[] = [];
  onChange(page, /\/devices\/[^/]+\/sync$/, (request) => uploads.push(request.postDataJSON()));
  return uploads;
};

const signIn = async (page: Page, account: Account, address: string) => {
  await page.goto('/');
  await logIn(page, account);
  await expect(page.getByRole('tab', { name: 'Today' })).toBeVisible();
  await page.goto(address);
};

/** Signs a new member in on a phone whose dialog is answered like this, and opens a page. */
const open = async (page: Page, address: string, allowed = 'all') => {
  const answers = { allowed };
  page.on('dialog', (question) => question.accept(answers.allowed));
  const account = newAccount();
  const token = await register(account);
  await page.clock.install();
  const uploads = uploadsOf(page);
  await signIn(page, account, address);
  return { answers, token, uploads };
};

test('connect with three kinds of data, allow the rest, and see the night and the run', async ({ page }) => {
  const { answers, token, uploads } = await open(
    page,
    '/recovery/devices',
    'Steps, SleepSession, ExerciseSession',
  );
  await expect(page.getByText('No devices yet')).toBeVisible();
  await expectAccessible(page);

  await button(page, 'Add device').last().click();
  await page.getByRole('searchbox').fill('garmin');
  await expectAccessible(page);
  await button(page, 'Add Garmin Venu').click();
  await expect(page.getByText(/First, open the Garmin Connect app/)).toBeVisible();
  await expectAccessible(page);

  await button(page, 'Connect').click();
  // Early in the morning nobody has taken a step yet.
  await expect(toast(page, /^Synced (29|30) days from Health Connect$/)).toBeVisible();
  await expect(page.getByText('Reading: Steps, Sleep, Workouts')).toBeVisible();
  await expectAccessible(page);
  expect(uploads).toHaveLength(1);
  expect(uploads[0]!.samples.some(({ hrAvg, weightKg }) => hrAvg || weightKg)).toBe(false);

  answers.allowed = 'all';
  await button(page, /^Allow new data: Active calories, .*, Breathing rate$/).click();
  await expect(button(page, /^Allow new data/)).toBeHidden();
  await expect(page.getByText(/^Reading: Steps, Active calories, /)).toBeVisible();

  await page.goto('/recovery');
  await expect(button(page, /^Sleep, \dh/)).toBeVisible();
  await button(page, 'Refresh').click();
  await expect(toast(page, /^Synced \d days$/)).toBeVisible();
  await page.goto('/recovery/watch-workouts');
  await expect(page.getByText('Evening run').last()).toBeVisible();
  const { items } = await api<RecoveryTrends>('/recovery/trends?days=30', { token });
  expect(items.filter(({ sleepDeepMin }) => sleepDeepMin).length).toBeGreaterThan(15);
});

test('readings arrive by themselves until the member disconnects', async ({ page }) => {
  const { token, uploads } = await open(page, '/more/health-devices');
  const connection = page.getByRole('switch', { name: 'Health Connect' });
  await connection.click();
  await expect(toast(page, 'Synced 30 days from Health Connect')).toBeVisible();
  await expect(connection).toBeChecked();
  await expectAccessible(page);
  await page.clock.fastForward(SIXTEEN_MINUTES);
  await leaveAndReturn(page);
  await expect.poll(() => uploads.length).toBe(2);

  // Without a network nothing changes, and the member can try again.
  const disconnect = async () => {
    await connection.click();
    const question = page.getByRole('dialog', { name: 'Disconnect Health Connect?' });
    await question.getByRole('button', { name: 'Disconnect' }).click();
  };
  await goOffline(page);
  await disconnect();
  await page.getByRole('dialog', { name: "Couldn't disconnect Health Connect" }).getByRole('button').click();
  await expect(connection).toBeChecked();
  await goOnline(page);
  await disconnect();
  await expect(connection).not.toBeChecked();
  const { items: consents } = await api<{ items: HealthConnection[] }>('/health-connections', { token });
  expect(consents.map(({ provider, status }) => [provider, status])).toEqual([['health_connect', 'revoked']]);
  await expect(page.getByText(/^Disconnected\s· Synced/)).toBeVisible();

  // The phone itself still allows everything, until the app is opened anew.
  const after = uploads.length;
  await page.clock.fastForward(SIXTEEN_MINUTES);
  await leaveAndReturn(page);
  await button(page, 'Devices & sync history').click();
  await button(page, 'Sync Health Connect').click();
  await expect(button(page, 'Connect')).toBeVisible();
  expect(uploads).toHaveLength(after);
});

test('nothing allowed, and a phone that can not', async ({ page }) => {
  const { uploads } = await open(page, '/more/health-connect', 'none');
  await button(page, 'Connect').click();
  await expect(toast(page, "Health Connect didn't share any data with Quvera.")).toBeVisible();
  await expect(button(page, 'Connect')).toBeVisible();
  await expect(button(page, 'Manage in Health Connect')).toBeVisible();
  await expectAccessible(page);
  expect(uploads).toEqual([]);

  await page.evaluate(() => localStorage.setItem('simulated-health/status', '2'));
  await page.reload();
  await expect(button(page, 'Get Health Connect')).toBeVisible();
  await page.evaluate(() => localStorage.setItem('simulated-health/status', '1'));
  await page.reload();
  await expect(page.getByText("Health Connect isn't available on this phone")).toBeVisible();
  await expect(button(page, /Connect$/)).toHaveCount(0);
});

test('a read that fails leaves its reason on the device', async ({ page }) => {
  await open(page, '/more/health-connect');
  await page.evaluate(() => localStorage.setItem('simulated-health/read-error', 'The data is locked.'));
  await button(page, 'Connect').click();
  await expect(toast(page, "Couldn't connect Health Connect.")).toBeVisible();
  await button(page, 'Connected devices').click();
  await expect(page.getByText('Last error: The data is locked.')).toBeVisible();
  await expectAccessible(page);

  await page.evaluate(() => localStorage.removeItem('simulated-health/read-error'));
  await button(page, 'Sync Health Connect').click();
  await expect(toast(page, 'Synced 30 days')).toBeVisible();
  await expect(page.getByText(/^Last error/)).toBeHidden();
});

test('once its device is removed, the phone sends no more readings', async ({ page }) => {
  await open(page, '/more/health-connect');
  await button(page, 'Connect').click();
  await expect(toast(page, /^Synced/)).toBeVisible();
  await page.goto('/recovery/sync');
  await button(page, 'Remove').click();
  await page.getByRole('dialog', { name: 'Remove device?' }).getByRole('button', { name: 'Remove' }).click();
  await expect(page.getByText('No devices connected')).toBeVisible();
  await page.goto('/more/health-connect');
  await expect(button(page, 'Connect')).toBeVisible();
});

test('a second member on the same phone gets nothing of the first', async ({ page }) => {
  const { uploads } = await open(page, '/more/health-connect');
  await button(page, 'Connect').click();
  await expect(toast(page, /^Synced/)).toBeVisible();

  const second = newAccount('Ravi Nair');
  const token = await register(second);
  await page.evaluate(() => {
    for (const key of Object.keys(localStorage)) if (/Token$/.test(key)) localStorage.removeItem(key);
  });
  const before = uploads.length;
  await page.clock.fastForward(SIXTEEN_MINUTES);
  await signIn(page, second, '/more/health-connect');
  await expect(button(page, 'Connect')).toBeVisible();
  await leaveAndReturn(page);
  await expect(button(page, 'Connect')).toBeVisible();
  expect(uploads).toHaveLength(before);
  expect(await api('/devices', { token })).toEqual({ items: [] });
});

test('with a slow server, what was just taken from a device is not given back', async ({ page }) => {
  const { token } = await open(page, '/today');
  await api('/devices', { token, body: { provider: 'garmin', kind: 'watch', name: 'My watch' } });
  await page.goto('/more/health-devices');
  const heartRate = page.getByRole('switch', { name: 'Heart Rate', exact: true });
  await expect(heartRate).toBeChecked();
  await page.route('**/api/devices/*', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    await route.continue();
  });
  await heartRate.click();
  await button(page, 'Devices & sync history').click();
  await button(page, /^My watch/).click();
  await page.getByRole('switch', { name: 'Stress Level' }).click();
  const permissions = async () =>
    (await api<{ items: Device[] }>('/devices', { token })).items[0]?.permissions;
  await expect.poll(permissions).toEqual(['steps', 'sleep', 'spo2', 'workouts']);
});

test('values typed for a scale that may not supply all of them', async ({ page }) => {
  const { token, uploads } = await open(page, '/recovery/devices');
  const scale = await api<Device>('/devices', {
    token,
    body: { provider: 'garmin', kind: 'scale', name: 'My scale' },
  });
  await page.reload();
  await button(page, /^My scale/).click();
  await expect(page.getByText('Device added')).toBeVisible();
  await expectAccessible(page);
  // Two quick changes: the later one stays.
  await page.getByRole('switch', { name: 'Stress Level' }).click();
  await page.getByRole('switch', { name: 'Heart Rate Continuous' }).click();
  const permissions = async () =>
    (await api<{ items: Device[] }>('/devices', { token })).items[0]?.permissions;
  await expect.poll(permissions).toEqual(['steps', 'sleep', 'spo2', 'workouts']);

  await button(page, 'Import values').click();
  const sheet = page.getByRole('dialog', { name: "Import today's values" });
  await expect(sheet.getByText(/^Enter what My scale shows/)).toBeVisible();
  await expectAccessible(page);
  const send = sheet.getByRole('button', { name: 'Import values' });
  await sheet.getByRole('textbox', { name: 'Sleep (hours)' }).fill('7,5');
  await sheet.getByRole('textbox', { name: 'Steps' }).fill('1.5');
  await send.click();
  await expect(sheet.getByText('Steps should be a whole number up to 200,000.')).toBeVisible();
  await sheet.getByRole('textbox', { name: 'Steps' }).fill('1,000');
  await sheet.getByRole('textbox', { name: 'Resting HR (bpm)' }).fill('58');
  await send.click();
  await expect(toast(page, /some values skipped/)).toBeVisible();
  await expect(sheet).toBeHidden();
  const typed = { restingHr: 58, sleepHours: 7.5, steps: 1000 } satisfies Partial<DeviceSyncSample>;
  expect(uploads).toEqual([{ samples: [expect.objectContaining(typed)], isTyped: true }]);
  await expect(page.getByText('1,000 today').last()).toBeVisible();
  await expect(page.getByText('7h 30m').last()).toBeVisible();
  await expectAccessible(page);

  await button(page, 'Remove').click();
  await page.getByRole('dialog', { name: 'Remove device?' }).getByRole('button', { name: 'Remove' }).click();
  await expect(page.getByText('No devices connected')).toBeVisible();
  expect(scale.name).toBe('My scale');
});
