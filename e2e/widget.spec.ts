import type { Locator, Page } from '@playwright/test';
import { api, expect, logOut, newAccount, registerWithPlan, signIn, test } from './journey';

const widgets = (page: Page) => page.getByRole('button', { name: /^Quvera\. Workout: / });

/** Nothing of it is cut off. */
const expectWhole = async (widget: Locator) => {
  const frame = (await widget.boundingBox())!;
  const last = (await widget
    .getByText(/g left of|^—$/)
    .last()
    .boundingBox())!;
  expect(last.y + last.height).toBeLessThanOrEqual(frame.y + frame.height);
};

test('the home screen shows the day, logs water, opens the app and forgets who has left', async ({
  page,
}) => {
  const account = newAccount();
  const token = await registerWithPlan(account);
  await api('/water-logs', { token, body: { glasses: 2 } });
  await api('/meal-logs', { token, body: { mealType: 'lunch', name: 'Thali', calories: 650, proteinG: 21 } });
  await signIn(page, account);
  const hasDay = () =>
    page.evaluate(
      () =>
        new Promise((resolve) => {
          const opening = indexedDB.open('quvera');
          opening.onsuccess = () => {
            const reading = opening.result
              .transaction('entries')
              .objectStore('entries')
              .get('quvera.widget.today.v1');
            reading.onsuccess = () => resolve(Boolean(reading.result));
          };
        }),
    );
  await expect.poll(hasDay).toBe(true);

  await page.goto('/widget');
  await expect(widgets(page)).toHaveCount(4);
  for (const widget of await widgets(page).all()) {
    await expect(widget).toContainText('0.5 / 2 L');
    await expect(widget).toContainText(/g left of/);
    await expectWhole(widget);
  }
  const first = widgets(page).first();
  await first.getByRole('button', { name: 'Log water, +250 ml' }).click();
  await expect(first).toContainText('0.75 / 2 L');
  await page.getByRole('button', { name: 'Update' }).last().click();
  await expect(widgets(page).last()).toContainText('0.75 / 2 L');

  await first.getByText('Quvera').click();
  await expect(page).toHaveURL(/\/today$/);
  await logOut(page);
  await page.goto('/widget');
  await expect(widgets(page).first()).toContainText('Open Quvera to see today');
  await expect(page.getByRole('button', { name: /^Log water/ })).toHaveCount(0);
});
