import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { codeFor } from './authenticator';
import {
  api,
  expect,
  expectAccessible,
  goOffline,
  goOnline,
  logIn,
  logOut,
  newAccount,
  openAsMember,
  register,
  test,
} from './journey';

const OUTBOX = join(__dirname, '.data/outbox');

const tab = (page: Page, name: string) => page.getByRole('tab', { name });

const resetLinkFor = (email: string) =>
  readdirSync(OUTBOX)
    .filter((name) => !name.startsWith('.'))
    .map((name) => readFileSync(join(OUTBOX, name), 'utf8'))
    .filter((letter) => letter.startsWith(`To: ${email}\n`))
    .map((letter) => /\/reset-password\?token=\S+/.exec(letter)?.[0])
    .at(-1);

test('creates an account and comes to the first question', async ({ page }) => {
  const account = newAccount();
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Get Started' })).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Get Started' }).click();
  await page.getByRole('textbox', { name: 'Full name' }).fill(account.fullName);
  await page.getByRole('textbox', { name: 'Email' }).fill(account.email);
  const password = page.getByLabel('Password, minimum 8 characters');
  await password.fill('1234567');
  await expect(page.getByRole('button', { name: 'Create Account' })).toBeDisabled();
  await expectAccessible(page);
  await password.fill(account.password);
  await page.getByRole('button', { name: 'Create Account' }).click();
  await expect(page.getByRole('heading', { name: 'About You' })).toBeVisible();
});

test('two tabs are never signed in as two members', async ({ page }) => {
  const ravi = newAccount('Ravi Nair');
  await register(ravi);
  const other = await page.context().newPage();
  await other.goto('/');
  const welcome = other.getByRole('button', { name: 'Get Started' });
  await expect(welcome).toBeVisible();
  await openAsMember(page);
  await tab(page, 'More').click();
  await expect(page.getByRole('img', { name: 'Asha Verma avatar' })).toBeVisible();
  await logIn(other, ravi);
  // It loads the whole app anew, while the other one signs in.
  await expect(page.getByRole('img', { name: 'Ravi Nair avatar' })).toBeVisible({ timeout: 40_000 });
  await logOut(page);
  await expect(welcome).toBeVisible();
});

test('signs out and in again, after a wrong password', async ({ page }) => {
  const account = newAccount();
  await openAsMember(page, account);
  await logOut(page);
  await logIn(page, { ...account, password: 'not the password' });
  await expect(page.getByText('Incorrect email or password.')).toBeVisible();
  await expectAccessible(page);
  await page.getByLabel('Password', { exact: true }).fill(account.password);
  await page.getByRole('button', { name: 'Log In' }).click();
  await expect(tab(page, 'Today')).toBeVisible();
  await page.reload();
  await expect(tab(page, 'Today')).toBeVisible();
});

test('signs in with a second factor', async ({ page }) => {
  const account = newAccount();
  const token = await register(account);
  const { secret } = await api<{ secret: string }>('/users/me/2fa/setup', {
    token,
    body: { password: account.password },
  });
  const { recoveryCodes } = await api<{ recoveryCodes: string[] }>('/users/me/2fa/enable', {
    token,
    body: { code: codeFor(secret) },
  });
  await page.goto('/');
  await logIn(page, account);
  const code = page.getByRole('textbox', { name: 'Code' });
  await code.fill('000000');
  await page.getByRole('button', { name: 'Verify' }).click();
  await expect(page.getByText('Incorrect code. Check your authenticator app and try again.')).toBeVisible();
  await expectAccessible(page);
  // The code that switched it on is spent, so the next one counts.
  await code.fill(codeFor(secret, 1));
  await page.getByRole('button', { name: 'Verify' }).click();
  await expect(tab(page, 'Today')).toBeVisible();

  await logOut(page);
  await logIn(page, account);
  await code.fill(recoveryCodes[0] ?? '');
  await page.getByRole('button', { name: 'Verify' }).click();
  await expect(tab(page, 'Today')).toBeVisible();
});

test('sets a new password through the mail that the server sends', async ({ page }) => {
  const account = newAccount();
  await register(account);
  await page.goto('/');
  await page.getByRole('button', { name: 'I have an account. Sign In' }).click();
  await page.getByRole('button', { name: 'Forgot password?' }).click();
  await page.getByRole('textbox', { name: 'Email' }).fill(account.email);
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Send Reset Link' }).click();
  await expect(page.getByRole('heading', { name: 'Check your email' })).toBeVisible();
  await expectAccessible(page);
  await expect.poll(() => resetLinkFor(account.email)).toBeTruthy();

  await page.goto(resetLinkFor(account.email) ?? '');
  await expect(page.getByRole('heading', { name: 'Set a new password' })).toBeVisible();
  expect(page.url(), 'the token leaves the address').not.toContain('token');
  const password = 'a better one';
  await page.getByLabel('New password, minimum 8 characters').fill(password);
  await page.getByLabel('Confirm new password').fill(password);
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Reset Password' }).click();
  await page.getByRole('textbox', { name: 'Email' }).fill(account.email);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.getByRole('button', { name: 'Log In' }).click();
  await expect(tab(page, 'Today')).toBeVisible();
});

test('gets in without a network, and catches up when it returns', async ({ page }) => {
  await openAsMember(page);
  await goOffline(page);
  await page.reload();
  await expect(tab(page, 'Today')).toBeVisible({ timeout: 15_000 });
  await expect(page.getByText('No internet connection')).toBeVisible();
  const profile = page.waitForResponse(/\/api\/users\/me$/);
  await goOnline(page);
  expect((await profile).status()).toBe(200);
  await expect(page.getByText('No internet connection')).toBeHidden();
});

test('shows a second member on the same phone nothing of the first', async ({ page }) => {
  const first = newAccount('Asha Verma');
  const second = newAccount('Ravi Nair');
  await register(second);
  await openAsMember(page, first);
  const kept = () =>
    page.evaluate(async () => {
      const databases = await indexedDB.databases();
      const rows = await Promise.all(
        databases.map(
          ({ name }) =>
            new Promise<unknown[]>((resolve) => {
              const opening = indexedDB.open(name ?? '');
              opening.onsuccess = () => {
                const [store] = opening.result.objectStoreNames;
                if (!store) return resolve([]);
                const reading = opening.result.transaction(store).objectStore(store).getAll();
                reading.onsuccess = () => resolve(reading.result);
              };
            }),
        ),
      );
      return JSON.stringify([rows, { ...localStorage }]);
    });
  await expect.poll(kept).toContain(first.email);
  await page.goto('/more/progress/log-measurement');
  await page.getByRole('tab', { name: 'in', exact: true }).click();

  // The session ends on the server, so nobody signs out and nothing is cleaned up on the way.
  await page.evaluate(() => {
    for (const key of Object.keys(localStorage)) if (/Token$/.test(key)) localStorage.removeItem(key);
  });
  await page.reload();
  await logIn(page, second);
  await expect(tab(page, 'Today')).toBeVisible();
  await expect.poll(kept).toContain(second.email);
  expect(await kept()).not.toContain(first.email);
  await expect(page.getByText('+250 ml')).toBeVisible();
});
