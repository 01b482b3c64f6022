import type { Page } from '@playwright/test';
import {
  expect,
  leaveAndReturn,
  openAsMember,
  passLockChecks,
  storeSecurely,
  tapNotification,
  test,
} from './journey';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const expectPage = (page: Page, title: string) =>
  expect(page.getByRole('heading', { level: 1, name: title, exact: true })).toBeVisible();

test('through all tabs, from behind the lock to a dose, and back with the browser alone', async ({
  page,
}) => {
  passLockChecks(page);
  const unlock = page.getByRole('button', { name: 'Unlock' });
  await openAsMember(page);
  await storeSecurely(page, 'quvera.biometricLockEnabled', 'true');
  await page.reload();
  await expect(tab(page, 'Today')).toBeHidden();
  await unlock.click();

  for (const name of ['Workouts', 'Food', 'Recovery', 'More', 'Today']) {
    await tab(page, name).click();
    await expectPage(page, name);
  }

  await leaveAndReturn(page);
  await expect(unlock).toBeFocused();
  await tapNotification(page, { kind: 'medication', medicationId: 'm1', time: '08:00' });
  await expect(tab(page, 'Food').click({ timeout: 1000 })).rejects.toThrow('intercepts pointer events');
  await unlock.click();

  await expectPage(page, 'Medicine occurrence');
  await page.goBack();
  await expectPage(page, 'More');
  await page.goBack();
  await expectPage(page, 'Today');
});

test('an address can be loaded again and left by back or Escape', async ({ page }) => {
  await openAsMember(page);
  await page.goto('/train/workout?workoutId=w1');
  await expectPage(page, 'Workout detail');
  await page.reload();
  await expectPage(page, 'Workout detail');
  await page.goBack();
  await expectPage(page, 'Workouts');
  await page.goForward();
  await expectPage(page, 'Workout detail');
  await page.keyboard.press('Escape');
  await expectPage(page, 'Workouts');
  await expect(page).toHaveURL('/train');
});
