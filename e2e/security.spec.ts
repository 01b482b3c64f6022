import type { Page } from '@playwright/test';
import { codeFor } from './authenticator';
import {
  type Account,
  expect,
  expectAccessible,
  logIn,
  logOut,
  newAccount,
  openAsMember,
  signIn,
  test,
} from './journey';
import { answer, button, dialog } from './workoutSteps';

const openSecurity = async (page: Page, account: Account) => {
  await openAsMember(page, account);
  await page.goto('/more/security');
  await expect(page.getByRole('heading', { name: 'Security' })).toBeVisible();
};
const password = (page: Page) => page.getByLabel('Password', { exact: true });
const isSignedOut = (page: Page) => expect(button(page, 'I have an account. Sign In')).toBeVisible();

test('a second factor is switched on, asked for at each login, and switched off', async ({ page }) => {
  const account = newAccount();
  await openSecurity(page, account);
  await expectAccessible(page);
  await button(page, 'Set up two-factor authentication').click();
  await password(page).fill('a guess');
  await button(page, 'Set up').click();
  await answer(page, "Couldn't start setup", 'OK');
  await password(page).fill(account.password);
  await button(page, 'Set up').click();
  await expect(page.getByRole('img', { name: /^QR code/ })).toBeVisible();
  await expectAccessible(page);
  const secret = await page.getByText(/^[A-Z2-7]{32}$/).innerText();

  // The answer is lost, but the server has switched it on: the same code gives new recovery codes.
  await page.route('**/2fa/enable', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await page.getByRole('textbox', { name: '6-digit code' }).fill(codeFor(secret));
  await button(page, 'Enable').click();
  await expect(page.getByRole('alert')).toHaveText('Two-Factor Auth: check your connection and try again.');
  await page.unroute('**/2fa/enable');
  await button(page, 'Enable').click();
  await expect(page.getByText(/^Two-factor authentication is on\./)).toBeVisible();
  await expectAccessible(page);
  const [recoveryCode] = (await page.getByText(/^(\w{5}-\w{5}\s){9}/).innerText()).split('\n');
  await button(page, 'Done').click();
  await expect(page.getByText('Enabled')).toBeVisible();

  for (const code of [codeFor(secret, 1), recoveryCode!]) {
    await logOut(page);
    await logIn(page, account);
    await page.getByRole('textbox', { name: 'Code' }).fill(code);
    await button(page, 'Verify').click();
    await expect(page.getByRole('tab', { name: 'Today' })).toBeVisible();
  }

  await page.goto('/more/security');
  await password(page).fill(account.password);
  await button(page, 'Turn Off').click();
  await answer(page, 'Turn off two-factor authentication?', 'Turn Off');
  await expect(button(page, 'Set up two-factor authentication')).toBeVisible();
  await logOut(page);
  await logIn(page, account);
  await expect(page.getByRole('tab', { name: 'Today' })).toBeVisible();
});

test('a lost phone is signed out from another one, and a new password throws out both', async ({
  page,
  browser,
}) => {
  const account = newAccount();
  const lost = await browser.newPage();
  await openSecurity(page, account);
  await signIn(lost, account);
  // Else a request of its own may bring the notice just before it is looked at.
  const close = () => lost.goto('about:blank');
  await close();

  await page.reload();
  // The one without a name has created the account.
  const device = button(page, 'Sign out Linux PC');
  await device.click();
  await expectAccessible(page);
  await answer(page, 'Sign out this session?', 'Sign out');
  await expect(device).toBeHidden();
  await button(page, 'Sign out all other devices').click();
  await answer(page, 'Sign out all other devices?', 'Sign out');
  await expect(button(page, 'Sign out all other devices')).toBeHidden();
  await expect(page.getByLabel('Linux PC, current device')).toBeVisible();
  await lost.goto('/');
  await answer(lost, "You've been signed out", 'OK');
  await isSignedOut(lost);

  await logIn(lost, account);
  await expect(lost.getByRole('tab', { name: 'Today' })).toBeVisible();
  await close();
  const changed = { ...account, password: 'a better one' };
  await button(page, 'Change password').click();
  await page.getByLabel('Current password').fill(account.password);
  await page.getByLabel(/^New password/).fill(changed.password);
  await page.getByLabel('Confirm new password').fill(`${changed.password} `);
  await expect(button(page, 'Save new password')).toBeDisabled();
  await page.getByLabel('Confirm new password').fill(changed.password);
  await expectAccessible(page);
  await button(page, 'Save new password').click();
  await isSignedOut(page);
  await answer(page, 'Password changed', 'OK');
  await lost.goto('/');
  await answer(lost, "You've been signed out", 'OK');
  await isSignedOut(lost);
  await logIn(lost, changed);
  await expect(lost.getByRole('tab', { name: 'Today' })).toBeVisible();
  await lost.close();
});

test('a deleted account leaves its e-mail to the next one', async ({ page }) => {
  const account = newAccount();
  await openAsMember(page, account);
  await page.goto('/more/privacy');
  await button(page, 'Delete').click();
  await expectAccessible(page);
  await password(page).fill('a guess');
  await button(page, 'Delete Account').click();
  await answer(page, 'Delete your account?', 'Delete Account');
  await answer(page, "Couldn't delete account", 'OK');
  await password(page).fill(account.password);
  await button(page, 'Delete Account').click();
  await expect(dialog(page, 'Delete your account?')).toBeVisible();
  await expectAccessible(page);
  await answer(page, 'Delete your account?', 'Delete Account');
  await isSignedOut(page);
  await openAsMember(page, { ...account, password: 'somebody else' });
});
