import type { Page } from '@playwright/test';
import { A_MEDICINE } from '../server/testMedicine';
import { api, expect, newAccount, register, signIn, test } from './journey';

/** What a screen reader says of the control with that name, after the name. */
const afterName = (page: Page, name: string | RegExp) =>
  expect(page.getByRole('button', { name }), `after "${name}"`);

test('lists say by ear what they show, and a glass of water is told', async ({ page }) => {
  const account = newAccount();
  const token = await register(account);
  await api('/medications', { token, body: { ...A_MEDICINE, isActive: false } });
  await signIn(page, account, '/more/reminders');
  await afterName(page, /^Metformin/).toHaveAccessibleDescription(/8:00 am.*Paused/i);

  await page.goto('/more/learn');
  await afterName(page, /^How hard should a set be/).toHaveAccessibleDescription(/\w+ \w+/);

  await page.goto('/food');
  const add = page.getByRole('button', { name: /^Add one glass/ });
  await add.focus();
  await page.keyboard.press('Enter');
  await expect(page.locator('[aria-live=polite]').filter({ hasText: '0.25 L' })).toBeVisible();
  await expect(add).toBeFocused();
});

test('Enter presses tabs, switches and answers', async ({ page }) => {
  const account = newAccount();
  await register(account);
  await signIn(page, account, '/train');
  await page.getByRole('tab', { name: 'Programs' }).press('Enter');
  await expect(page.getByRole('tab', { name: 'Programs' })).toHaveAttribute('aria-selected', 'true');

  await page.goto('/more/progress/check-in');
  for (const question of ['Energy', 'Soreness', 'Adherence to plan']) {
    const answer = page.getByRole('radio', { name: `${question}: 4 of 5` });
    await answer.press('Enter');
    await expect(answer).toBeChecked();
  }
  await page.getByRole('button', { name: 'Check In for Today' }).press('Enter');
  await expect(page.locator(':focus')).toContainText("You've checked in today");
});
