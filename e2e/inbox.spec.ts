import {
  api,
  expect,
  expectAccessible,
  goOffline,
  goOnline,
  newAccount,
  register,
  signIn,
  test,
} from './journey';

test('an inbox of three pages: filtered, read, dismissed, and a link followed', async ({ page }) => {
  const account = newAccount();
  const token = await register(account);
  await api('/test-controls/notices', { token, body: { count: 120 } });
  await signIn(page, account);
  await page.getByRole('button', { name: /^Notifications/ }).click();
  const notices = page.getByRole('button', { name: /Notice \d+\./ });
  await expect(notices).toHaveCount(50);
  await expectAccessible(page);
  const more = page.getByRole('button', { name: 'Load more' });
  await more.click();
  await expect(notices).toHaveCount(100);
  await more.click();
  await expect(notices).toHaveCount(120);
  await expect(more).toBeHidden();

  await page.getByRole('button', { name: 'Nutrition', exact: true }).click();
  await expect(notices).toHaveCount(20);
  const first = notices.first();
  await first.focus();
  await page.keyboard.press('Delete');
  await expect(notices).toHaveCount(19);
  // The server has done it, and only its answers are lost.
  await page.route('**/dismiss', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await first.focus();
  await page.keyboard.press('Delete');
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(notices).toHaveCount(18);
  await page.getByRole('button', { name: 'All', exact: true }).click();
  await page.getByRole('button', { name: 'Mark all notifications as read' }).click();
  await expect(page.getByRole('button', { name: 'Mark all notifications as read' })).toBeHidden();
  await expect(page.getByRole('button', { name: /^Unread/ })).toHaveCount(0);
  await page.getByRole('button', { name: 'Notice 5. About billing' }).click();
  await expect(page).toHaveURL(/purchases/);
});

test('a setting changed without a network goes back to what it was', async ({ page }) => {
  const account = newAccount();
  await register(account);
  await signIn(page, account, '/more/notifications');
  const meals = page.getByRole('switch', { name: 'Meal Logging Reminders' });
  await expect(meals).toBeChecked();
  await expectAccessible(page);
  await goOffline(page);
  await meals.click();
  await page.getByRole('dialog', { name: "Couldn't save" }).getByRole('button', { name: 'OK' }).click();
  await expect(meals).toBeChecked();
  await goOnline(page);
  await page.getByRole('button', { name: /^Quiet Hours/ }).click();
  await page.getByRole('textbox', { name: 'From (HH:MM)' }).fill('22:00');
  await page.getByRole('button', { name: 'Save quiet hours' }).click();
  await expect(page.getByRole('alert')).toHaveText('Set both a start and an end time, or clear both.');
  await page.getByRole('textbox', { name: 'Until (HH:MM)' }).fill('07:00');
  await page.getByRole('button', { name: 'Save quiet hours' }).click();
  await expect(page.getByRole('button', { name: 'Quiet Hours, 10 PM - 7 AM' })).toBeVisible();
});

test('a reminder switched off in the agenda stays off', async ({ page }) => {
  const account = newAccount();
  const token = await register(account);
  const reminder = { category: 'water', label: 'Drink a glass', hour: 11, minute: 0, playSound: true };
  const body = { ...reminder, daysOfWeek: [0, 1, 2, 3, 4, 5, 6], isEnabled: true };
  await api('/reminders', { token, body });
  await signIn(page, account, '/more/notifications');
  await page.getByRole('switch', { name: 'Hydration Reminders' }).click();
  await page.getByRole('button', { name: 'Manage reminders and routines' }).click();
  const water = page.getByRole('switch', { name: 'Drink a glass on or off' });
  await expect(water).toBeChecked();
  const silenced = page.getByRole('button', { name: 'Hydration Reminders: Off' });
  await expect(silenced).toBeVisible();
  await expectAccessible(page);
  await water.click();
  await expect(water).not.toBeChecked();
  await expect(silenced).toBeHidden();
  await page.getByRole('button', { name: 'Upcoming' }).click();
  await expect(page.getByText('Nothing coming up')).toBeVisible();
});
