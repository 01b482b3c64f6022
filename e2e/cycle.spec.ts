import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { writeCycleBackup } from '../server/demo/cycleBackup';
import { addDays } from '../src/lib/dates/calendarDates';
import {
  type Account,
  api,
  expect,
  expectAccessible,
  goOffline,
  leaveAndReturn,
  logIn,
  logOut,
  newAccount,
  passLockChecks,
  register,
  storeSecurely,
  tapHastily,
  test,
} from './journey';

const today = new Date().toLocaleDateString('en-CA', { timeZone: 'Asia/Kolkata' });
const inWords = (date: string, options: Intl.DateTimeFormatOptions) =>
  new Date(date).toLocaleDateString('en-IN', { ...options, timeZone: 'UTC' });
const daysAgo = (days: number) => addDays(today, -days);

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const dayCell = (page: Page, date: string) =>
  page.getByRole('button', { name: new RegExp(`\\b${inWords(date, { day: 'numeric', month: 'long' })}\\b`) });

/** Turns the calendar, which may stand at any month, to that of a date. */
const showMonthOf = async (page: Page, date: string) => {
  const name = inWords(date, { month: 'long', year: 'numeric' });
  const title = page.getByRole('heading', { name, exact: true });
  const next = button(page, 'Next month');
  await next.waitFor();
  while (!(await title.isVisible()) && (await next.isEnabled())) await next.click();
  while (!(await title.isVisible())) await button(page, 'Previous month').click();
};

const signIn = async (page: Page, { gender = 'female', account = newAccount() } = {}): Promise<Account> => {
  const token = await register(account);
  await api('/users/me/onboarding', { token, method: 'PUT', body: { gender } });
  await page.goto('/');
  await logIn(page, account);
  await expect(page.getByRole('tab', { name: 'Today' })).toBeVisible();
  return account;
};

/** Answers the first questions with the day on which the last period began. */
const setUp = async (page: Page, lastStart: string) => {
  await page.goto('/recovery/cycle');
  await showMonthOf(page, lastStart);
  await dayCell(page, lastStart).click();
  for (const name of ['Continue', 'Continue', 'Finish']) await button(page, name).click();
  await expect(page.getByRole('heading', { name: 'Cycle tracking' })).toBeVisible();
};

const sheet = (page: Page) => page.getByRole('dialog');

const log = async (page: Page, date: string, ...choices: string[]) => {
  await showMonthOf(page, date);
  await dayCell(page, date).click();
  for (const choice of choices) await button(page, choice).click();
  await button(page, 'Save').click();
  await expect(sheet(page)).toBeHidden();
};

test('a bad morning takes three taps, without a network too', async ({ page }) => {
  await signIn(page);
  await page.goto('/recovery/cycle');
  await expect(page.getByRole('heading', { name: 'When did your last period start?' })).toBeVisible();
  await expectAccessible(page);
  await setUp(page, daysAgo(28));
  await expect(page.getByRole('heading', { name: /^Next period around/ })).toBeVisible();
  await expectAccessible(page);

  await goOffline(page);
  await button(page, 'Log today').click();
  await button(page, 'Heavy').click();
  await expectAccessible(page);
  // Even a hasty finger stays here.
  const dayOfPeriod = page.getByText('day of your period');
  expect(await tapHastily(page, button(page, 'Save'), dayOfPeriod)).toBe('Food');
  await expect(sheet(page)).toBeHidden();
  await expect(dayOfPeriod).toBeVisible();
  await expect(dayCell(page, today)).toHaveAccessibleName(/today, Heavy/);

  await page.reload();
  await button(page, 'Edit today').click();
  await expect(button(page, 'Heavy')).toHaveAttribute('aria-pressed', 'true');
  await button(page, 'Clear this day').click();
  await expect(button(page, 'Log today')).toBeVisible();
});

test('three cycles give a prediction and a reminder that says nothing', async ({ page }) => {
  await signIn(page);
  await setUp(page, daysAgo(20));
  await log(page, today, 'Cramps');
  for (const start of [48, 78, 106]) await log(page, daysAgo(start), 'Medium');
  await expect(page.getByRole('heading', { name: /^Next period around/ })).toHaveText(
    `Next period around ${inWords(daysAgo(20 - 29), { day: 'numeric', month: 'short' })}`,
  );
  await expect(page.getByText('Recent cycles: 28 to 30 days')).toBeVisible();
  await expect(page.getByText('Bad cramps today? A lighter session is fine.')).toBeVisible();

  const planned = () =>
    page.evaluate(() =>
      (globalThis as unknown as { plannedNotifications: () => object[] })
        .plannedNotifications()
        .map((notification) => JSON.stringify(notification)),
    );
  await button(page, 'Cycle settings').click();
  await expect(page).toHaveURL('/recovery/cycle-settings');
  await expectAccessible(page);
  await page.getByRole('switch', { name: 'Period reminder' }).click();
  await expect.poll(planned).toHaveLength(1);
  const [reminder] = (await planned()).map((text) => JSON.parse(text));
  expect(reminder).toEqual({
    id: 'private-reminder',
    title: 'Quvera reminder',
    data: { kind: 'private-reminder' },
    at: new Date(`${daysAgo(20 - 27)}T09:00:00+05:30`).toISOString(),
  });

  await page.getByRole('switch', { name: 'Hide cycle tracking' }).click();
  await expect.poll(planned).toHaveLength(0);
});

test('a diary that was deleted comes back from its file, with the right password only', async ({ page }) => {
  await signIn(page);
  await setUp(page, daysAgo(40));
  await log(page, daysAgo(1), 'Heavy', 'Cramps', 'Low');
  await page.goto('/recovery/cycle-settings');
  await button(page, 'Save a backup file').click();
  const password = sheet(page).getByLabel('Password', { exact: true });
  await password.fill('under the mango tree');
  // As much of a small phone as its keyboard leaves.
  await page.setViewportSize({ width: 360, height: 420 });
  await button(page, 'Create the file').click();
  await expect(page.getByText("The two passwords don't match.")).toBeInViewport({ ratio: 1 });
  await password.press('Enter');
  await expect(sheet(page).getByLabel('Type the password again')).toBeFocused();
  await page.keyboard.type('under the mango tree');
  await expectAccessible(page);
  const download = page.waitForEvent('download');
  // While the file is under way, no key may take the sheet away. On a slow machine a second command would come too late.
  await button(page, 'Create the file').evaluate(async (control: HTMLElement) => {
    control.click();
    await new Promise((pressed) => setTimeout(pressed));
    document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  });
  const file = await (await download).path();
  await expect(page.getByText('Backup file created. Check that you saved it somewhere.')).toBeVisible();

  await button(page, 'Delete all my cycle data').click();
  await button(page, 'Delete').click();
  await expect(page).toHaveURL('/recovery');
  const kept = await page.evaluate(() => Object.keys(localStorage).filter((key) => key.includes('.cycle.')));
  expect(kept).toEqual([]);

  await page.goto('/recovery/cycle');
  await button(page, 'Restore from a backup file').click();
  const choosing = page.waitForEvent('filechooser');
  await button(page, 'Choose the file').click();
  await (await choosing).setFiles(file);
  await password.fill('under the neem tree');
  await button(page, 'Restore').click();
  await expect(page.getByText('Wrong password, or the file has been changed.')).toBeVisible();
  await password.fill('under the mango tree');
  await password.press('Enter');
  await expect(page.getByText('Restored 2 days')).toBeVisible();
  await showMonthOf(page, daysAgo(1));
  await expect(dayCell(page, daysAgo(1))).toHaveAccessibleName(/Heavy/);
});

test('the file of the demo fills the days that the diary lacks, also from behind the lock', async ({
  page,
}) => {
  const folder = mkdtempSync(join(tmpdir(), 'quvera-diary-'));
  const file = writeCycleBackup(folder, today, 'demo-password');
  expect(readFileSync(file, 'utf8')).not.toContain('hot-water');
  passLockChecks(page);
  await signIn(page);
  await setUp(page, daysAgo(27));
  await storeSecurely(page, 'quvera.biometricLockEnabled', 'true');
  await page.goto('/recovery/cycle-settings');
  await button(page, 'Unlock').click();
  await button(page, 'Restore from a backup file').click();
  const choosing = page.waitForEvent('filechooser');
  await button(page, 'Choose the file').click();
  await (await choosing).setFiles(file);
  await sheet(page).getByLabel('Password', { exact: true }).fill('demo-password');
  // Looking the password up elsewhere locks the app.
  await leaveAndReturn(page);
  await button(page, 'Unlock').click();
  await expect(page.getByText('File: cycle-diary.json')).toBeVisible();
  await button(page, 'Restore').click();
  await expect(page.getByText(/^Restored \d\d+ days$/)).toBeVisible();
  await expect(sheet(page)).toBeHidden();
  await page.goto('/recovery/cycle');
  await button(page, 'Unlock').click();
  await expect(page.getByText(/^Recent cycles: \d\d to \d\d days$/)).toBeVisible();
  await showMonthOf(page, daysAgo(27));
  await expect(dayCell(page, daysAgo(27))).toHaveAccessibleName(/, Period$/);
  await page.getByRole('tab', { name: 'Today' }).click();
  await expect(button(page, /^Your period may start/)).toBeVisible();
});

test('a note is in the vault and nowhere else, and for nobody else', async ({ page }) => {
  test.slow(); // Four members come and go.
  const note = 'Asked Dr Rao about the pain';
  const sent: string[] = [];
  page.on('request', (request) => sent.push(`${request.url()} ${request.postData() ?? ''}`));
  page.on('console', (message) => sent.push(message.text()));
  const account = await signIn(page);
  await setUp(page, daysAgo(3));
  await button(page, 'Log today').click();
  await sheet(page).getByLabel('Note').fill(note);
  await button(page, 'Save').click();
  await expect(sheet(page)).toBeHidden();
  await page.getByRole('tab', { name: 'Today' }).click();
  await button(page, 'Period day 4').click();
  await expect(page).toHaveURL('/recovery/cycle');
  // Long enough for whatever the app saves and sends now and then.
  await page.waitForTimeout(3000);

  const places = await page.evaluate(async (text) => {
    const found = Object.keys(localStorage).filter((key) => localStorage.getItem(key)?.includes(text));
    for (const { name } of await indexedDB.databases()) {
      const database = await new Promise<IDBDatabase>((resolve) => {
        const opening = indexedDB.open(name!);
        opening.onsuccess = () => resolve(opening.result);
      });
      for (const store of database.objectStoreNames) {
        const entries = await new Promise<unknown[]>((resolve) => {
          const reading = database.transaction(store).objectStore(store).getAll();
          reading.onsuccess = () => resolve(reading.result);
        });
        if (entries.length === 0) found.push(`${name} was empty, so that nothing was tried`);
        if (JSON.stringify(entries).includes(text)) found.push(`${name}/${store}`);
      }
      database.close();
    }
    return found;
  }, note);
  expect(places).toEqual([expect.stringMatching(/^secure\/quvera\.cycle\.v1\..+\.s[01]\.0$/)]);
  expect(sent.length).toBeGreaterThan(10);
  expect(sent.filter((text) => /Dr Rao|Dr%20Rao|Dr\+Rao/.test(text))).toEqual([]);

  await logOut(page);
  await signIn(page);
  await page.goto('/recovery/cycle');
  await expect(page.getByRole('heading', { name: 'When did your last period start?' })).toBeVisible();
  await logOut(page);
  await signIn(page, { gender: 'male' });
  await page.goto('/recovery/cycle');
  await expect(page).toHaveURL('/recovery');

  await logOut(page);
  await logIn(page, account);
  await expect(button(page, 'Period day 4')).toBeVisible();
  await page.goto('/recovery/cycle');
  await button(page, 'Edit today').click();
  await expect(sheet(page).getByLabel('Note')).toHaveValue(note);
});
