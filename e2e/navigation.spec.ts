import type { Page } from '@playwright/test';
import {
  expect,
  expectAccessible,
  goOffline,
  goOnline,
  leaveAndReturn,
  openAsMember,
  passLockChecks,
  storeSecurely,
  tapNotification,
  test,
} from './journey';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });

const expectOpen = async (page: Page, tabName: string, address: string | RegExp) => {
  await expect(tab(page, tabName)).toHaveAttribute('aria-selected', 'true');
  await expect(page).toHaveURL(address);
};

test('through all tabs, from behind the lock to a dose, and back with the browser alone', async ({
  page,
}) => {
  passLockChecks(page);
  const unlock = page.getByRole('button', { name: 'Unlock' });
  await openAsMember(page);
  await storeSecurely(page, 'quvera.biometricLockEnabled', 'true');
  await page.reload();
  await expect(unlock).toBeVisible();
  await expect(tab(page, 'Today')).toBeHidden();
  await expectAccessible(page);
  await unlock.click();

  for (const [name, address] of [
    ['Workouts', '/train'],
    ['Food', '/food'],
    ['Recovery', '/recovery'],
    ['More', '/more'],
    ['Today', '/today'],
  ] as const) {
    await tab(page, name).click();
    await expectOpen(page, name, address);
    await expectAccessible(page);
  }

  await leaveAndReturn(page);
  await expect(unlock).toBeFocused();
  await tapNotification(page, { kind: 'medication', medicationId: 'm1', time: '08:00' });
  await expect(tab(page, 'Food').click({ timeout: 1000 })).rejects.toThrow('intercepts pointer events');
  await expect(page).toHaveURL('/today');
  await unlock.click();

  await expectOpen(page, 'More', /\/more\/dose\?medicationId=m1&/);
  await page.goBack();
  await expectOpen(page, 'More', '/more');
  await page.goBack();
  await expectOpen(page, 'Today', '/today');
});

test('a notice that leads to the first page of a tab leaves a routine that is being written there', async ({
  page,
}) => {
  await openAsMember(page);
  await page.goto('/train/routine');
  const name = page.getByRole('textbox', { name: 'Name' });
  await name.fill('Leg day');
  await tab(page, 'Today').click();
  await tapNotification(page, { deepLink: 'train/plan-proposal' });
  await expect(name).toHaveValue('Leg day');
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expectOpen(page, 'Workouts', '/train');
});

test('a notice that is followed from an open sheet shows its page, and the sheet waits on its own', async ({
  page,
}) => {
  await openAsMember(page);
  await page.goto('/train/exercise?exerciseId=lat-pulldown');
  await page.getByRole('button', { name: 'Add to Routine' }).click();
  const sheet = page.getByRole('dialog', { name: 'Add to a routine' });
  await expect(sheet).toBeVisible();

  await tapNotification(page, { deepLink: 'settings' });
  await expectOpen(page, 'More', '/more/settings');
  await expect(sheet).toBeHidden();
  await page.goBack();
  await expectOpen(page, 'More', '/more');
  await tab(page, 'Workouts').click();
  await expect(sheet).toBeVisible();
  await sheet.getByRole('button', { name: 'Close', exact: true }).click();
  await expect(sheet).toBeHidden();
});

test('an address can be loaded again and left by back or Escape', async ({ page }) => {
  await openAsMember(page);
  const workout = '/train/workout?workoutId=w1';
  await page.goto(workout);
  await expectOpen(page, 'Workouts', workout);
  await page.reload();
  await expectOpen(page, 'Workouts', workout);
  await page.goBack();
  await expectOpen(page, 'Workouts', '/train');
  await page.goForward();
  await expectOpen(page, 'Workouts', workout);
  await page.keyboard.press('Escape');
  await expectOpen(page, 'Workouts', '/train');
});

test('a page that opens first and without a network fills itself once it is back', async ({ page }) => {
  await openAsMember(page);
  await goOffline(page);
  await page.goto('/train/routines');
  await expect(page.getByText('Something went wrong')).toBeVisible({ timeout: 15_000 });
  await goOnline(page);
  await expect(page.getByText('No routines yet')).toBeVisible();
});
