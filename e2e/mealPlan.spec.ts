import { api, expect, expectAccessible, newAccount, registerWithPlan, signIn, test } from './journey';

test('a member has a plan of meals made, reads why, and has another one made', async ({ page }) => {
  const account = newAccount();
  await registerWithPlan(account);
  await signIn(page, account, '/food/meal-plan');
  await expect(page.getByText('No meal plan yet')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Generate Meal Plan' }).click();

  const meals = page.getByRole('button', { name: /^(Breakfast|Lunch|Dinner|Snack): .* calories$/ });
  await expect(meals.first()).toBeVisible();
  await expectAccessible(page);
  const namesOf = () => meals.evaluateAll((rows) => rows.map((row) => row.getAttribute('aria-label')));
  const first = await namesOf();
  const days = page.getByRole('button', { name: /day, / });
  await expect(days).toHaveCount(7);
  await days.nth(2).click();
  await expect(days.nth(2)).toHaveAttribute('aria-pressed', 'true');
  expect(await namesOf()).not.toEqual(first);

  await page.getByRole('button', { name: 'Why this meal plan?' }).click();
  await expect(page.getByRole('dialog', { name: 'Why this meal plan?' })).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Close', exact: true }).click();

  await page.getByRole('button', { name: 'Regenerate meal plan' }).click();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Regenerate', exact: true }).click();
  await expect(days.nth(0)).toHaveAttribute('aria-pressed', 'true');
  const second = await namesOf();
  expect(second).not.toEqual(first);

  // The next one is made as well, though its answer gets lost.
  await page.route('**/api/nutrition/meal-plans/generate', async (route) => {
    await route.fetch();
    await route.abort('connectionreset');
  });
  await page.getByRole('button', { name: 'Regenerate meal plan' }).click();
  await page.getByRole('button', { name: 'Regenerate', exact: true }).click();
  const isAnother = async () => !['', String(second)].includes(String(await namesOf()));
  await expect.poll(isAnother).toBe(true);
  await page.unrouteAll({ behavior: 'wait' });
  const kept = await namesOf();
  const askInVain = async (status: number, json: object) => {
    await page.route('**/api/nutrition/meal-plans/generate', (route) => route.fulfill({ status, json }));
    await page.getByRole('button', { name: 'Regenerate meal plan' }).click();
    await page.getByRole('button', { name: 'Regenerate', exact: true }).click();
  };
  const reason = 'No breakfast is without both milk and wheat.';
  await askInVain(200, { status: 'failed', failureReason: reason, items: [] });
  await expect(page.getByText(reason)).toBeVisible();
  expect(await namesOf()).toEqual(kept);

  const refusal = { code: 'coach_manages_meal_plan', message: 'Your coach does that.' };
  await askInVain(409, { error: refusal });
  await expect(page.getByText('Your coach manages your meal plan')).toBeVisible();
  await expect(page.getByText(refusal.message)).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Regenerate meal plan' })).toHaveCount(0);
  expect(await namesOf()).toEqual(kept);

  await meals.first().click();
  await expect(page.getByRole('button', { name: 'Log This Meal' })).toBeVisible();
  await page.goto('/food');
  await expect(
    page.getByRole('button', { name: /^Dinner, not logged yet\. Planned .* Tap to log$/ }),
  ).toBeVisible();
});

test('a meal of last week is put right, another one deleted, and the totals follow', async ({ page }) => {
  const account = newAccount();
  const token = await registerWithPlan(account);
  const pass = (minutes: number) =>
    api<{ now: string }>('/test-controls/clock', { token, body: { minutes } });
  const WEEK = 7 * 24 * 60;
  const { now } = await pass(-WEEK);
  const log = (name: string, calories: number) =>
    api('/meal-logs', { token, body: { mealType: 'lunch', name, calories } });
  await log('Rajma chawal', 700);
  await log('Gulab jamun', 300);
  await pass(WEEK);

  await signIn(page, account, '/food/calendar');
  await expect(page.getByText('No meals logged this day.')).toBeVisible();
  const [month, day, isEarlier] = await page.evaluate((then) => {
    const date = new Date(then);
    const name = date.toLocaleDateString('en', { month: 'long' });
    return [name, date.getDate(), date.getMonth() !== new Date().getMonth()] as const;
  }, now);
  if (isEarlier) await page.getByRole('button', { name: 'Previous month' }).click();
  await page.getByRole('button', { name: new RegExp(`^${month} ${day}, `) }).click();
  await expect(page.getByText('1,000', { exact: true })).toBeVisible();
  await expectAccessible(page);

  await page.getByRole('button', { name: /^Rajma chawal, 700/ }).click();
  const sheet = page.getByRole('dialog', { name: 'Edit meal' });
  await expect(sheet.getByRole('textbox', { name: 'Protein (g)' })).toHaveValue('');
  await expectAccessible(page);
  await sheet.getByRole('textbox', { name: 'Calories (kcal)' }).fill('-5');
  await sheet.getByRole('button', { name: 'Save' }).click();
  await expect(sheet.getByRole('alert')).toHaveText('Calories, protein, carbs and fat must be zero or more.');

  // A change arrives though no answer does, and the member wants the old figure back.
  await page.route('**/api/{meal-logs,nutrition}/**', async (route) => {
    if (route.request().method() === 'PATCH') await route.fetch();
    await route.fulfill({ status: 502, body: 'Bad gateway' });
  });
  await sheet.getByRole('textbox', { name: 'Calories (kcal)' }).fill('900');
  await sheet.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Something went wrong').first()).toBeAttached();
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  await sheet.getByRole('textbox', { name: 'Calories (kcal)' }).fill('700');
  await sheet.getByRole('button', { name: 'Save' }).click();
  await expect(sheet).toHaveCount(0);
  await page.getByRole('button', { name: /^Rajma chawal, 700/ }).click();

  await sheet.getByRole('textbox', { name: 'Calories (kcal)' }).fill('550');
  const sent = page.waitForRequest((request) => request.method() === 'PATCH');
  await sheet.getByRole('button', { name: 'Save' }).click();
  expect((await sent).postDataJSON()).toEqual({ calories: 550 });
  await expect(sheet).toHaveCount(0);
  await expect(page.getByText('850', { exact: true })).toBeVisible();

  await page.getByRole('button', { name: /^Gulab jamun, 300/ }).click();
  await sheet.getByRole('button', { name: 'Delete' }).click();
  const question = page.getByRole('dialog', { name: 'Delete this meal?' });
  await question.getByRole('button', { name: 'Delete' }).click();
  await expect(page.getByRole('button', { name: /^Gulab jamun/ })).toHaveCount(0);
  await expect(page.getByText('1 logged')).toBeVisible();
});
