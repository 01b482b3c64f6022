import type { Page } from '@playwright/test';
import { enlargeText, expect, expectAccessible, newAccount, openAsMember, signIn, test } from './journey';
import { button, jumpTo, logSets, openWorkout, start } from './workoutSteps';

const openSettings = async (page: Page) => {
  await page.getByRole('tab', { name: 'More' }).click();
  await button(page, 'Open profile').click();
  await button(page, 'Settings').click();
  await expect(page.getByRole('heading', { name: 'Settings', exact: true })).toBeVisible();
};

test('texts follow the larger ones of the phone until that is switched off, also after a restart', async ({
  page,
}) => {
  await enlargeText(page, 150);
  await openAsMember(page);
  await openSettings(page);
  await expectAccessible(page);
  const title = page.getByText('Measurement Units', { exact: true });
  const flip = page.getByRole('switch', { name: 'Larger text' });
  await expect(title).toHaveCSS('font-size', '21px');
  await flip.click();
  await expect(title).toHaveCSS('font-size', '14px');
  await page.reload();
  await expect(title).toHaveCSS('font-size', '14px');
  await flip.click();
  await expect(title).toHaveCSS('font-size', '21px');
});

test('the look stays after a restart, and the accent goes along to another phone', async ({
  page,
  browser,
}) => {
  const account = newAccount();
  await openAsMember(page, account);
  await openSettings(page);
  await button(page, /^Appearance/).click();
  await expectAccessible(page);
  const preview = page.getByText('Continue Training').locator('..');
  await page.getByRole('tab', { name: 'Dark' }).click();
  await expect(page.locator('html')).toHaveCSS('color-scheme', 'dark');
  await expect(preview).toHaveCSS('background-color', 'rgb(141, 213, 178)');
  const blue = page.getByRole('radio', { name: 'Blue accent' });
  await blue.click();
  await expect(preview).toHaveCSS('background-color', 'rgb(156, 203, 251)');
  await page.reload();
  await expect(blue).toBeChecked();
  await expect(page.locator('html')).toHaveCSS('color-scheme', 'dark');
  await expect(preview).toHaveCSS('background-color', 'rgb(156, 203, 251)');

  const other = await browser.newPage();
  await signIn(other, account, '/more/appearance');
  await expect(other.getByRole('radio', { name: 'Blue accent' })).toBeChecked();
  await expect(other.locator('html')).toHaveCSS('color-scheme', 'light');
  await other.close();
});

test('a workout that has begun in kilograms goes on in pounds', async ({ page }) => {
  await openWorkout(page, { settings: { weightUnit: 'kg' } });
  await start(page);
  await jumpTo(page, 'Barbell Bench Press');
  await button(page, /^Weight in kilograms: none/).click();
  await page.getByRole('textbox', { name: 'Weight in kilograms' }).fill('20');
  await button(page, 'Done').click();
  await logSets(page, 1);

  await page.goto('/more/settings');
  await expect(page.getByRole('switch', { name: 'Audio cues' })).toBeEnabled();
  await button(page, 'Measurement Units, Metric (kg, cm)').click();
  await expectAccessible(page);
  await page.getByRole('radio', { name: 'Weight Units lbs' }).click();
  await expect(page.getByRole('radio', { name: 'Weight Units lbs' })).toBeChecked();
  await page.goBack();
  await expect(button(page, 'Measurement Units, Custom')).toBeVisible();
  await page.getByRole('tab', { name: 'Workouts' }).click();
  await button(page, 'Resume workout').click();
  await button(page, /^Set 1, 20 × \d+, logged/).click();
  await expect(page.getByRole('textbox', { name: 'Weight (lb)' })).toHaveValue('44.1');
});

test('suggestions come as often as the member wants', async ({ page }) => {
  await openAsMember(page);
  await openSettings(page);
  await button(page, 'Suggestions, Ask me').click();
  await expectAccessible(page);
  await page.getByRole('radio', { name: /^Weekly summary/ }).click();
  await page.goBack();
  await expect(button(page, 'Suggestions, Weekly')).toBeVisible();
});
