import type { Page } from '@playwright/test';
import { A_MEDICINE } from '../server/testMedicine';
import {
  api,
  expect,
  expectAccessible,
  goOffline,
  keptOnPhone,
  leaveAndReturn,
  logIn,
  logOut,
  newAccount,
  register,
  signIn,
  tapNotification,
  test,
} from './journey';
import { minutesUntil } from './trainingDay';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const notice = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text });

type Planned = { title: string; at: string };
/** What the phone would still ring for, the next one first. */
const planned = (page: Page) =>
  page.evaluate(() =>
    (globalThis as unknown as { plannedNotifications: () => object[] })
      .plannedNotifications()
      .map((notification) => JSON.parse(JSON.stringify(notification)) as Planned),
  );

/** Lets the time come for which the next alert is planned. */
const passToNext = async (page: Page) => {
  await expect.poll(() => planned(page)).not.toEqual([]);
  const [next] = await planned(page);
  const now = await page.evaluate(() => Date.now());
  await page.clock.fastForward(Date.parse(next!.at) - now + 100);
};

/** The same on the server, which says of a dose how it stands. */
const passToNextEverywhere = async (page: Page, token: string) => {
  await expect.poll(() => planned(page)).not.toEqual([]);
  const [next] = await planned(page);
  const { now } = await api<{ now: string }>('/test-controls/clock', { token, body: { minutes: 0 } });
  const minutes = Math.ceil((Date.parse(next!.at) - Date.parse(now)) / 60_000);
  await api('/test-controls/clock', { token, body: { minutes } });
  await passToNext(page);
};

/** Lets that hour come in India, and gives the time. */
const passTo = async (hour: number, token: string) => {
  const pass = (minutes: number) =>
    api<{ now: string }>('/test-controls/clock', { token, body: { minutes } });
  return (await pass(minutesUntil(hour * 60, (await pass(0)).now))).now;
};

/** What is deleted reaches the server, and nothing can be read after that. */
const loseAfterDeletion = async (page: Page) => {
  await page.route('**/api/**', (route) =>
    route.request().method() === 'GET' ? route.abort() : route.fallback(),
  );
  return {
    returns: async () => {
      await page.unroute('**/api/**');
      await page.reload();
    },
  };
};

const A_REMINDER = {
  category: 'water',
  label: 'Drink a glass',
  hour: 11,
  minute: 0,
  daysOfWeek: [0, 1, 2, 3, 4, 5, 6],
  playSound: true,
  isEnabled: true,
};
test('a reminder rings at its minute, once, also after a reload, and not once it is off', async ({
  page,
}) => {
  const account = newAccount();
  await register(account);
  await page.clock.install();
  await signIn(page, account, '/more/reminders');
  await button(page, 'Add reminder').click();
  await expectAccessible(page);
  await expect(button(page, 'Save')).toBeDisabled();
  await button(page, 'Meal').click();
  await button(page, 'Lunch').click();
  await button(page, 'Weekends').click();
  await button(page, 'Every day').click();
  await button(page, 'Save').click();

  const turn = page.getByRole('switch', { name: 'Lunch on' });
  await expect(turn).toBeChecked();
  await expectAccessible(page);
  await expect.poll(() => planned(page)).toHaveLength(1);
  await page.reload();
  await passToNext(page);
  await expect(notice(page, 'Lunch')).toHaveCount(1);
  await expect(notice(page, 'Lunch')).toHaveText('Meal reminderLunch');
  await expect(notice(page, 'Lunch')).toBeHidden();
  await page.reload();
  await expect(turn).toBeVisible();
  await page.clock.fastForward(60_000);
  await expect(notice(page, 'Lunch')).toBeHidden();

  await turn.click();
  await expect(turn).not.toBeChecked();
  await expect.poll(() => planned(page)).toEqual([]);
  await page.clock.fastForward(24 * 3_600_000);
  await expect(notice(page, 'Lunch')).toBeHidden();

  await turn.click();
  await expect.poll(() => planned(page)).toHaveLength(1);
  await button(page, /^Lunch, .*Edit$/).click();
  const signal = await loseAfterDeletion(page);
  await button(page, 'Delete Reminder').click();
  await expect.poll(() => planned(page)).toEqual([]);
  await signal.returns();
  await expect(page.getByText('Add one for workouts, meals, water or measurements.')).toBeVisible();
});

test('whoever refuses notifications hears nothing, and everything once they are allowed', async ({
  page,
}) => {
  const account = newAccount();
  await register(account);
  await page.clock.install();
  await page.addInitScript(() => {
    localStorage['simulated-notifications/permission'] ??= 'undetermined';
  });
  await signIn(page, account, '/more/reminders');
  await button(page, 'Add reminder').click();
  await page.getByRole('textbox', { name: 'Label' }).fill('Drink a glass');
  await button(page, 'Save').click();

  await expect(page.getByRole('heading', { name: 'Want a gentle reminder?' })).toBeVisible();
  await expectAccessible(page);
  page.once('dialog', (question) => question.dismiss());
  await button(page, 'Allow notifications').click();
  await expect(page.getByText('Permission not granted')).toBeVisible();
  expect(await planned(page)).toEqual([]);

  await page.evaluate(() => {
    localStorage['simulated-notifications/permission'] = 'granted';
  });
  await leaveAndReturn(page);
  await button(page, 'Done').click();
  await expect(page.getByRole('switch', { name: 'Drink a glass on' })).toBeChecked();
  await passToNext(page);
  await expect(notice(page, 'Drink a glass')).toHaveCount(1);

  // Whoever switches them off in the phone's settings reads it beside what won't ring.
  const note = button(page, 'Allow notifications on this device');
  await expect(note).toBeHidden();
  await page.evaluate(() => {
    localStorage['simulated-notifications/permission'] = 'denied';
  });
  await leaveAndReturn(page);
  await expect(note).toBeVisible();
  await expectAccessible(page);
  const agenda = page.getByRole('heading', { name: 'Reminders & Routines' });
  await page.goto('/train/reminders');
  await note.click();
  await expect(page.getByText('Permission not granted')).toBeVisible();
  await page.goBack();
  await expect(agenda).toBeVisible();

  // Where the question opens by itself, a no leads back to what it has interrupted.
  await page.evaluate(() => {
    localStorage['simulated-notifications/permission'] = 'undetermined';
  });
  await page.goto('/train/reminders');
  await button(page, 'Not now').click();
  await expect(agenda).toBeVisible();
});

test('a medicine leads to its dose, and nobody hears of it on a phone that has changed hands', async ({
  page,
}) => {
  const [asha, ravi] = [newAccount(), newAccount('Ravi Rao')];
  const token = await register(asha);
  await api('/medications', { token, body: A_MEDICINE });
  await api('/reminders', { token, body: A_REMINDER });
  const ravisToken = await register(ravi);
  await api('/reminders', { token: ravisToken, body: { ...A_REMINDER, label: 'Stretch', hour: 12 } });
  await page.clock.install();
  await signIn(page, asha, '/more/medicines-due');
  await expect(page.getByRole('heading', { name: "Today's medicine" })).toBeVisible();
  await expectAccessible(page);

  await expect.poll(() => planned(page)).toHaveLength(8);
  while (!(await notice(page, 'Metformin').count())) await passToNext(page);
  await notice(page, 'Metformin').getByRole('button').click();
  await expect(page).toHaveURL(/\/more\/dose\?medicationId=/);

  await logOut(page);
  expect(await planned(page)).toEqual([]);
  await logIn(page, ravi);
  await expect.poll(() => planned(page)).toHaveLength(1);
  expect((await planned(page)).map(({ title }) => title)).not.toContain('Quvera');
  await passToNext(page);
  await expect(page.getByRole('alert')).toHaveText('Water reminderStretch');
});

test('a new medicine rings at its minute, again after a snooze, and its dose can be corrected', async ({
  page,
}) => {
  const account = newAccount();
  const token = await register(account);
  await page.clock.install();
  await signIn(page, account, '/more/medicines-due');
  await button(page, 'Add reminder').click();
  await expect(page.getByRole('heading', { name: 'Medicine details' })).toBeVisible();
  await expectAccessible(page);
  const save = button(page, 'Save Reminder');
  await expect(save).toBeDisabled();
  await page.getByLabel('Reminder Title').fill('Metformin');
  await expect(save).toBeEnabled();

  // What the picker complains of can't be saved, whatever is pressed meanwhile.
  await page.getByRole('tab', { name: 'Days' }).click();
  await page.getByLabel('Number of days').fill('0');
  await button(page, 'Daily').click();
  await expect(save).toBeDisabled();
  await page.getByLabel('Number of days').fill('5');

  // The server has it, and only its answer is lost: the second save makes no second medicine.
  await page.route('**/api/medications', async (route) => {
    if (route.request().method() !== 'POST') return route.fallback();
    await route.fetch();
    await route.abort();
  });
  await save.click();
  await button(page, 'OK').click();
  await save.click();
  await expect(page.getByRole('heading', { name: "Today's medicine" })).toBeVisible();
  const { items } = await api<{ items: { name: string }[] }>('/medications', { token });
  expect(items.map(({ name }) => name)).toEqual(['Metformin']);

  await passToNextEverywhere(page, token);
  await notice(page, 'You have a scheduled reminder').getByRole('button').click();
  const title = (name: string) => page.getByRole('heading', { level: 1, name });
  await expect(title('Your reminder is due')).toBeVisible();
  await expect(page.getByText(/^Due\s·\s8:00\sAM\sIST$/)).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Snooze for 10 minutes').click();
  await expect(title('Reminder snoozed')).toBeVisible();
  await passToNextEverywhere(page, token);
  await expect(notice(page, 'You have a scheduled reminder')).toHaveCount(1);

  // The page has stayed open: by itself it shows that the dose is due again.
  await expect(title('Your reminder is due')).toBeVisible();
  await button(page, 'Mark as taken').click();
  await expect(title('Marked as taken')).toBeVisible();
  await button(page, 'Correct this entry').click();
  await expectAccessible(page);
  await button(page, 'Change to skipped').click();
  await expect(title('Marked as skipped')).toBeVisible();
  await button(page, 'Correct this entry').click();
  await button(page, 'Clear entry (back to not logged)').click();
  await expect(title('Your reminder is due')).toBeVisible();

  await page.goto('/more/medicines');
  await expect(button(page, 'Metformin. Edit')).toBeVisible();
  await expectAccessible(page);
  await expect.poll(() => planned(page)).not.toEqual([]);
  await button(page, 'Metformin. Edit').click();
  await loseAfterDeletion(page);
  await button(page, 'Delete reminder').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();
  await expect.poll(() => planned(page)).toEqual([]);
});

test('a dose that is taken early, here or on another phone, rings no more today, and again once that is taken back', async ({
  page,
}) => {
  const account = newAccount();
  const token = await register(account);
  await api('/medications', { token, body: { ...A_MEDICINE, scheduleTimes: ['23:59'] } });
  const now = await passTo(23, token);
  await page.clock.install({ time: now });
  await signIn(page, account, '/today');
  const HOUR_MS = 3_600_000;
  const next = async () => {
    const [first, second] = (await planned(page)).map(({ at }) => Date.parse(at));
    return [first! - (await page.evaluate(() => Date.now())) < 24 * HOUR_MS, (second! - first!) / HOUR_MS];
  };
  await expect.poll(() => planned(page)).toHaveLength(7);
  expect(await next()).toEqual([true, 24]);

  await button(page, /^Mark Metformin.* taken$/).click();
  await expect.poll(next).toEqual([false, 24]);
  await page.goto('/more/medicines-due');
  await button(page, /Taken or skipped today/).click();
  await button(page, /^Metformin, .*Taken/).click();
  await button(page, 'Correct this entry').click();
  await button(page, 'Clear entry (back to not logged)').click();
  await expect.poll(next).toEqual([true, 24]);
  expect(await planned(page)).toHaveLength(7);

  await page.goto('/today');
  const take = button(page, /^Mark Metformin.* taken$/);
  await expect(take).toBeVisible();
  const today = `/medications/due?date=${now.slice(0, 10)}&tzOffsetMinutes=-330`;
  const { items } = await api<{ items: { medicationId: string; scheduledFor: string }[] }>(today, { token });
  const { medicationId, scheduledFor } = items[0]!;
  await api(`/medications/${medicationId}/doses`, { token, body: { scheduledFor, status: 'taken' } });
  // A start is over after two seconds.
  await page.clock.runFor(3000);
  await leaveAndReturn(page);
  await expect(take).toBeHidden();
  await expect.poll(next).toEqual([false, 24]);

  // Nobody is to take it twice: a page that still shows it as open is told.
  const dose = `/medications/${medicationId}/doses`;
  const clear = `${dose}?scheduledFor=${encodeURIComponent(scheduledFor)}`;
  await api(clear, { token, method: 'DELETE' });
  await page.goto('/more/medicines-due');
  // Whoever runs this shortly before midnight has missed yesterday's.
  await button(page, /^Metformin, (?!Yesterday)/).click();
  await expect(button(page, 'Mark as taken')).toBeVisible();
  await api(dose, { token, body: { scheduledFor, status: 'taken' } });
  await button(page, 'Mark as taken').click();
  await expect(page.getByText('You have marked this dose as taken already.')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Marked as taken' })).toBeVisible();

  await page.goto('/more/medicines');
  await button(page, 'Add reminder').click();
  await page.getByLabel('Reminder Title').fill('Antibiotic');
  const save = button(page, 'Save Reminder');
  await expect(save).toBeEnabled();
  await button(page, 'One day only').click();
  await expect(page.getByText(/^This time has passed/)).toBeVisible();
  await expect(save).toBeDisabled();
  await expectAccessible(page);
});

test('on the first morning after a flight the alert leads to the dose of today, which rings no more', async ({
  browser,
  page,
}) => {
  const account = newAccount();
  const token = await register(account);
  const { id } = await api<{ id: string }>('/medications', { token, body: A_MEDICINE });
  await page.clock.install({ time: await passTo(21, token) });
  await signIn(page, account, '/today');
  await expect.poll(() => planned(page)).toHaveLength(7);
  const phone = await page.context().storageState({ indexedDB: true });
  await page.close();

  // It rings at eight by the clock of before.
  const now = await passTo(8, token);
  const context = await browser.newContext({
    baseURL: process.env.BASE,
    storageState: phone,
    timezoneId: 'Atlantic/Reykjavik',
  });
  const there = await context.newPage();
  await there.clock.install({ time: now });
  await there.goto('/today');
  await expect(there.getByRole('tab', { name: 'Today' })).toBeVisible();
  const alert = { kind: 'medication', medicationId: id, time: '08:00' };
  await tapNotification(there, alert, Date.parse(now));
  await expect(there.getByRole('heading', { level: 1, name: 'Upcoming' })).toBeVisible();
  const next = async () => (await planned(there))[0]!.at;
  const eightThere = new Date(now).setUTCHours(8, 0, 0, 0);
  await there.clock.fastForward(3000);
  await expect.poll(next).toBe(new Date(eightThere).toISOString());
  await button(there, 'Mark as taken').click();
  await expect(there.getByRole('heading', { name: 'Marked as taken' })).toBeVisible();
  await expect.poll(next).toBe(new Date(eightThere + 24 * 3_600_000).toISOString());
  await context.close();
});

test('an alert leads to the name of its medicine also where the app starts without a network', async ({
  page,
}) => {
  const account = newAccount();
  const token = await register(account);
  const { id } = await api<{ id: string }>('/medications', { token, body: A_MEDICINE });
  await signIn(page, account);
  await expect.poll(() => planned(page)).toHaveLength(7);
  const before = await planned(page);
  await expect.poll(() => keptOnPhone(page)).toContain('"queryKey":["medications"]');
  await goOffline(page);
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Today' })).toBeVisible();
  // Nothing is known yet of tomorrow's doses.
  const tomorrow = await page.evaluate(() => Date.now() + 24 * 3_600_000);
  await tapNotification(page, { kind: 'medication', medicationId: id, time: '08:00' }, tomorrow);
  await expect(page.getByText("Couldn't load this reminder.")).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Metformin' })).toBeVisible();
  await expectAccessible(page);
  expect(await planned(page)).toEqual(before);
});
