import type { Page } from '@playwright/test';
import type { MealLog, TypedMeal } from '../src/api/nutrition/mealLogs';
import { api, expect, expectAccessible, logIn, newAccount, register, tapHastily, test } from './journey';

/** Opens the food tab as a new member, in the morning. */
const openFood = async (page: Page, before: (token: string) => Promise<unknown> = async () => {}) => {
  const account = newAccount();
  const token = await register(account);
  await before(token);
  await page.goto('/');
  await logIn(page, account);
  await page.getByRole('tab', { name: 'Food' }).click();
  await expect(page.getByRole('button', { name: /^Breakfast, / })).toBeVisible();
  return token;
};

const log = (token: string, meal: TypedMeal) => api('/meal-logs', { token, body: meal });
const logged = async (token: string) =>
  (await api<{ items: MealLog[] }>('/meal-logs/today', { token })).items.map(
    ({ name, calories, mealType }) => ({
      name,
      calories,
      mealType,
    }),
  );

const openMeal = async (page: Page, meal: string) => {
  await page.getByRole('button', { name: new RegExp(`^${meal}, `) }).click();
  await expect(page.getByRole('heading', { name: 'Log Food' })).toBeVisible();
};

/** The server has the next meals, and nobody hears of that. */
const loseAnswers = (page: Page) =>
  page.route('**/api/meal-logs', async (route) => {
    await route.fetch();
    await route.abort('connectionreset');
  });

const search = (page: Page) => page.getByRole('searchbox', { name: 'Search food or scan barcode' });

test('logs the usual breakfast with two taps, and a glass of water', async ({ page }) => {
  const poha = { name: 'Poha with peanuts', calories: 320, proteinG: 8.25, carbsG: 50, fatG: 10 };
  const token = await openFood(page, (member) => log(member, { ...poha, mealType: 'snack' }));
  await expectAccessible(page);
  await openMeal(page, 'Breakfast');
  await expectAccessible(page);
  const toLog = page.getByRole('button', { name: 'Log Poha with peanuts' });
  await tapHastily(page, toLog, page.getByText('Logged Poha with peanuts to Breakfast'));
  await page.getByRole('button', { name: 'Save to My Saved Meals' }).click();
  await expect(
    page.getByRole('button', { name: 'Log saved meal Poha with peanuts, 320 kilocalories' }),
  ).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(
    page.getByRole('button', { name: 'Breakfast, 320 kilocalories. Tap to add more' }),
  ).toBeVisible();
  await expect(page.getByText(/^640 \/ /)).toBeVisible();
  expect(await logged(token)).toHaveLength(2);

  await page.getByRole('button', { name: 'Add one glass of water (250 ml)' }).click();
  await expect(page.getByRole('img', { name: '0.25 L of 2 L of water logged today' })).toBeVisible();

  // The next glass is there as well, though its answer gets lost: nobody is troubled with that.
  await page.route('**/api/water-logs', async (route) => {
    await route.fetch();
    await route.abort('connectionreset');
  });
  await page.getByRole('button', { name: 'Add one glass of water (250 ml)' }).click();
  await expect(page.getByRole('img', { name: '0.5 L of 2 L of water logged today' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'OK' })).toBeHidden();

  // Where the list can't be read either, what was drunk before still stands there, until the member looks again.
  await page.route('**/api/water-logs', async (route) => {
    await route.fetch();
    await route.abort('connectionreset');
  });
  await page.route('**/api/water-logs/today', (route) => route.abort('internetdisconnected'));
  await page.getByRole('button', { name: 'Add one glass of water (250 ml)' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByRole('button', { name: 'Add one glass of water (250 ml)' })).toBeEnabled({
    timeout: 15_000,
  });
  await expect(page.getByRole('img', { name: '0.5 L of 2 L of water logged today' })).toBeVisible();
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  await page.getByRole('tab', { name: 'Today' }).click();
  await page.getByRole('tab', { name: 'Food' }).click();
  await expect(page.getByRole('img', { name: '0.75 L of 2 L of water logged today' })).toBeVisible();
});

test('makes a meal of a line of text, and lets the member put it right', async ({ page }) => {
  const token = await openFood(page);
  await openMeal(page, 'Lunch');
  await search(page).fill('2 roti, dosa and 1 katori dal');
  await page.getByRole('button', { name: /^Estimate “2 roti, dosa and 1 katori dal” with AI/ }).click();
  await expect(page.getByRole('heading', { name: 'Review your meal' })).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Masala dosa' }).click();

  await page.getByRole('button', { name: /^Portion, Dal/ }).click();
  await expect(page.getByRole('dialog', { name: 'Dal' })).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'More', exact: true }).click();
  await page.getByRole('button', { name: 'Use this portion' }).click();
  await expect(page.getByRole('button', { name: /^Portion, Dal.*: 1½ katori/ })).toBeVisible();

  await page.getByRole('button', { name: /^Change Dal/ }).click();
  await page.getByRole('textbox', { name: 'What is it?' }).fill('Moong dal');
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Update nutrition' }).click();
  await expect(page.getByText('Changed by you · estimated again')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Portion, Moong dal: 1½ katori/ })).toBeVisible();

  await page.getByRole('button', { name: '+ Add food' }).click();
  const words = page.getByRole('textbox', { name: 'What did you add?' });
  await words.fill('blorf');
  await words.press('Enter');
  await expect(page.getByText(/^We couldn't tell what food that is/)).toBeVisible();
  await words.fill('1 tbsp ghee');
  await page.getByRole('button', { name: 'Estimate nutrition' }).click();
  await expect(page.getByText('Includes fibre, vitamins and minerals.')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Add to meal' }).click();
  await expect(page.getByText('Added by you · estimated')).toBeVisible();

  await page.getByRole('button', { name: /^Vitamins and minerals/ }).click();
  await expect(page.getByRole('img', { name: /^Iron: .* percent of the daily reference$/ })).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Add to Lunch' }).click();
  await expect(page.getByRole('button', { name: /^Lunch, \d+ kilocalories/ })).toBeVisible();
  const [meal, ...others] = await logged(token);
  expect(others).toEqual([]);
  expect(meal).toMatchObject({ name: 'Roti, Masala dosa, Moong dal, Ghee', mealType: 'lunch' });
});

test('offers the usual foods for a photo, and sends no more of it than needed', async ({ page }) => {
  await openFood(page);
  await page.getByRole('button', { name: 'Snap a meal' }).click();
  await expect(page.getByText(/^Frame your meal/)).toBeVisible();
  await expectAccessible(page);
  // As large as a phone's camera takes them, and with as much in it.
  const photo = await page.evaluate(async () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 4000, height: 3000 });
    const context = canvas.getContext('2d')!;
    for (let spot = 0; spot < 60_000; spot += 1) {
      context.fillStyle = `hsl(${(spot * 47) % 360} 70% ${(spot * 13) % 100}%)`;
      context.fillRect((spot * 7919) % 4000, (spot * 104_729) % 3000, 24, 24);
    }
    return canvas.toDataURL('image/jpeg', 0.9).split(',')[1]!;
  });
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Choose from library' }).click();
  await (await chooser).setFiles({
    name: 'thali.jpg',
    mimeType: 'image/jpeg',
    buffer: Buffer.from(photo, 'base64'),
  });
  const sent = page.waitForRequest((request) => request.url().endsWith('/food-estimates'));
  await page.getByRole('button', { name: 'Use photo' }).click();
  const { imageDataUrl } = (await sent).postDataJSON() as { imageDataUrl: string };
  const width = await page.evaluate(async (url) => {
    const image = Object.assign(new Image(), { src: url });
    await image.decode();
    return image.naturalWidth;
  }, imageDataUrl);
  expect(width).toBe(1600);
  await expect(page.getByRole('heading', { name: 'Review your photo' })).toBeVisible();
  await expect(page.getByText(/can't see photos/).first()).toBeVisible();
  await page.getByRole('button', { name: 'Retake photo' }).click();
  await expect(page.getByRole('button', { name: 'Snap a meal' })).toBeVisible();
});

test('a photo that could not be estimated is done with once the meal is typed', async ({ page }) => {
  await openFood(page);
  await page.route('**/api/food-estimates', (route) => route.fulfill({ status: 422, json: { error: {} } }));
  await page.getByRole('button', { name: 'Snap a meal' }).click();
  // As full of detail as a photo, on the screen of a cheap phone: too much for a PNG to be sent.
  const screenshot = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 720, height: 1600 });
    const context = canvas.getContext('2d')!;
    const points = context.createImageData(canvas.width, canvas.height);
    points.data.set(points.data.map((_, at) => (at % 4 === 3 ? 255 : Math.random() * 256)));
    context.putImageData(points, 0, 0);
    return canvas.toDataURL('image/png').split(',')[1]!;
  });
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Choose from library' }).click();
  await (await chooser).setFiles({
    name: 'screenshot.png',
    mimeType: 'image/png',
    buffer: Buffer.from(screenshot, 'base64'),
  });
  await page.getByRole('button', { name: 'Use photo' }).click();
  await page.getByRole('button', { name: 'Log manually' }).click();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'Snap a meal' })).toBeVisible();
});

test('finds a product by its code, and knows a way on without one', async ({ page }) => {
  const token = await openFood(page);
  await openMeal(page, 'Snacks');
  await page.getByRole('button', { name: 'Scan barcode' }).click();
  await expectAccessible(page);
  const code = page.getByRole('textbox', { name: 'Or type the code' });
  await code.fill('2000000009995');
  await code.press('Enter');
  await expect(page.getByText("We couldn't find this product")).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Scan again' }).click();

  await code.fill('2000000000015');
  await page.getByRole('button', { name: 'Look up' }).click();
  await expect(page.getByRole('heading', { name: 'Millet muesli' })).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Edit details' }).click();
  await expect(
    page.getByText('From barcode scan — per serving (45 g). Review before logging.'),
  ).toBeVisible();
  await expect(page.getByRole('button', { name: 'Log Meal' })).toBeInViewport();
  await page.goBack();
  await page.getByRole('button', { name: 'Add to Meal' }).click();
  await expect(page.getByRole('button', { name: 'Snacks, 171 kilocalories. Tap to add more' })).toBeVisible();
  expect(await logged(token)).toEqual([
    { name: 'Millet muesli (Green Terrace)', calories: 171, mealType: 'snack' },
  ]);
});

test('logs a typed meal once, though its answer is lost and the app closed', async ({ page }) => {
  const token = await openFood(page);
  await openMeal(page, 'Dinner');
  await search(page).fill(' Office thali ');
  await page.getByRole('button', { name: 'Enter it manually' }).click();
  await page.getByRole('textbox', { name: 'Calories' }).fill('650 kcal');
  await loseAnswers(page);
  await page.getByRole('button', { name: 'Log Meal' }).click();
  await expect(page.getByText('Meal not confirmed yet')).toBeVisible();
  await expect(page.getByText('Your draft is saved on this device.')).toBeVisible();
  await expectAccessible(page);
  await page.unroute('**/api/meal-logs');

  await page.goto('/');
  await page.getByRole('tab', { name: 'Food' }).click();
  await page.getByRole('button', { name: /^Dinner, / }).click();
  await expect(page.getByText('Meal not confirmed yet')).toBeVisible();
  await page.getByRole('button', { name: 'Retry saving meal' }).click();
  await expect(page.getByRole('button', { name: 'Dinner, 650 kilocalories. Tap to add more' })).toBeVisible();
  expect(await logged(token)).toEqual([{ name: 'Office thali', calories: 650, mealType: 'dinner' }]);

  // Another one gets lost in the same way, and is sent again from its form.
  await openMeal(page, 'Dinner');
  await search(page).fill('Curd');
  await page.getByRole('button', { name: 'Enter it manually' }).click();
  await page.getByRole('textbox', { name: 'Calories' }).fill('90');
  await loseAnswers(page);
  await page.getByRole('button', { name: 'Log Meal' }).click();
  await page.getByRole('button', { name: 'Edit draft' }).click();
  await page.unroute('**/api/meal-logs');
  await page.getByRole('button', { name: 'Log Meal' }).click();
  await expect(page.getByRole('button', { name: 'Dinner, 740 kilocalories. Tap to add more' })).toBeVisible();
  expect(await logged(token)).toHaveLength(2);

  await openMeal(page, 'Dinner');
  await expect(search(page)).toBeVisible();

  // A third one is corrected after that: it is still one meal.
  const type = async (name: string) => {
    await search(page).fill(name);
    await page.getByRole('button', { name: 'Enter it manually' }).click();
    await page.getByRole('textbox', { name: 'Calories' }).fill('100');
    await page.getByRole('button', { name: 'Log Meal' }).click();
  };
  await loseAnswers(page);
  await type('Raita');
  await page.getByRole('button', { name: 'Edit draft' }).click();
  await page.unroute('**/api/meal-logs');
  await page.getByRole('textbox', { name: 'Calories' }).fill('60');
  await page.getByRole('button', { name: 'Log Meal' }).click();
  await expect(page.getByRole('button', { name: 'Dinner, 800 kilocalories. Tap to add more' })).toBeVisible();
  await openMeal(page, 'Dinner');

  // A fourth one waits for a connection, also when the member puts it aside and logs something else.
  await page.route('**/api/meal-logs', (route) => route.abort());
  await type('Kheer');
  await page.getByRole('button', { name: 'Edit draft' }).click();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await page.unroute('**/api/meal-logs');
  await type('Papad');
  await expect(page.getByRole('button', { name: 'Dinner, 900 kilocalories. Tap to add more' })).toBeVisible();
  await page.getByRole('button', { name: /^Dinner, / }).click();
  await expect(page.getByText('Meal not confirmed yet')).toBeVisible();
  await expect(page.getByText('Kheer', { exact: true })).toBeVisible();
});

test('counts a second helping, and no meal twice whose answer was lost', async ({ page }) => {
  const token = await openFood(page);
  await openMeal(page, 'Lunch');
  await search(page).fill('1 katori dal');
  await page.getByRole('button', { name: /^Estimate “1 katori dal” with AI/ }).click();
  await page.getByRole('button', { name: 'Add to Lunch' }).click();
  await openMeal(page, 'Lunch');
  const more = page.getByRole('button', { name: /^Log Dal/ });
  await page.route('**/api/meal-logs', (route) => route.abort());
  for (const _ of ['tapped', 'tapped again']) {
    await more.click();
    await expect(page.getByText('Check your connection and try again.')).toBeVisible();
    await expect(page.getByText('Check your connection and try again.')).toBeHidden();
  }
  await page.unroute('**/api/meal-logs');
  await more.click();
  await expect(page.getByRole('alert')).toHaveText(/^Logged Dal.* to Lunch$/);
  expect(await logged(token)).toHaveLength(2);

  await page.getByRole('button', { name: 'Scan barcode' }).click();
  const code = page.getByRole('textbox', { name: 'Or type the code' });
  await code.fill('2000000000015');
  await code.press('Enter');
  await loseAnswers(page);
  await page.getByRole('button', { name: 'Add to Meal' }).click();
  await page.getByRole('dialog', { name: 'Food' }).getByRole('button', { name: 'OK' }).click();
  await page.unroute('**/api/meal-logs');
  await page.getByRole('button', { name: 'Add to Meal' }).click();
  await expect(page.getByRole('button', { name: /^Lunch, \d+ kilocalories/ })).toBeVisible();
  expect(await logged(token)).toHaveLength(3);
});

test('logs a meal again that was deleted after its answer was lost', async ({ page }) => {
  const token = await openFood(page, (member) =>
    log(member, { mealType: 'lunch', name: 'Poha', calories: 320 }),
  );
  const snack = page.getByRole('button', { name: /^Snacks, / });
  const type = async () => {
    await search(page).fill('Chaat');
    await page.getByRole('button', { name: 'Enter it manually' }).click();
    await page.getByRole('textbox', { name: 'Calories' }).fill('250');
    await page.getByRole('button', { name: 'Log Meal' }).click();
  };
  await snack.click();
  await loseAnswers(page);
  await page.getByRole('button', { name: 'Log Poha' }).click();
  await expect(page.getByText('Food: check your connection and try again.')).toBeVisible();
  await type();
  await expect(page.getByText('Meal not confirmed yet')).toBeVisible();
  await page.unroute('**/api/meal-logs');
  await page.getByRole('button', { name: 'Back' }).click();

  await page.getByRole('button', { name: 'History' }).click();
  const remove = page.getByRole('button', { name: 'Delete', exact: true });
  for (const name of [/^Poha, /, /^Chaat, /]) {
    await page.getByRole('button', { name }).last().click();
    await remove.click();
    await page.getByRole('dialog', { name: 'Delete this meal?' }).locator(remove).click();
    await expect(remove).toHaveCount(0);
  }
  expect(await logged(token)).toHaveLength(1);
  await page.goBack();

  await snack.click();
  await page.getByRole('button', { name: 'Retry saving meal' }).click();
  await expect(page.getByRole('button', { name: 'Snacks, 250 kilocalories. Tap to add more' })).toBeVisible();
  await snack.click();
  await page.getByRole('button', { name: 'Log Poha' }).click();
  await expect(page.getByText('Logged Poha to Snack')).toBeVisible();
  expect(await logged(token)).toHaveLength(3);
});

test('leaves the search for the next food alone when a typed meal fails late', async ({ page }) => {
  await openFood(page);
  await openMeal(page, 'Dinner');
  await search(page).fill('Kheer');
  await page.getByRole('button', { name: 'Enter it manually' }).click();
  await page.getByRole('textbox', { name: 'Calories' }).fill('100');
  let fail = () => {};
  const isLate = new Promise<void>((resolve) => {
    fail = resolve;
  });
  await page.route('**/api/meal-logs', async (route) => {
    await isLate;
    await route.abort();
  });
  await page.getByRole('button', { name: 'Log Meal' }).click();
  await search(page).fill('Pap');
  fail();
  await expect(page.getByText('Meal not confirmed yet')).toBeVisible();
  await expect(search(page)).toHaveValue('Pap');
  await expect(page.getByRole('textbox', { name: 'Calories' })).toHaveValue('100');
});
