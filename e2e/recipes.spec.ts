import type { Page } from '@playwright/test';
import { api, expect, expectAccessible, newAccount, register, signIn, test } from './journey';

const open = async (page: Page, path: string, account = newAccount()) => {
  const token = await register(account);
  await signIn(page, account, path);
  return token;
};

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('a recipe is found, cooked to the end by its timer, rated and logged', async ({ page }) => {
  await page.clock.install();
  const token = await open(page, '/food/recipes');
  const tiles = page.getByRole('button', { name: /kilocalories per serving$/ });
  await expect(tiles.first()).toBeVisible();
  await expectAccessible(page);

  await button(page, 'Vegan').click();
  await expect(button(page, /^Kanda poha with peanuts,/)).toBeVisible();
  await expect(button(page, /paneer.* kilocalories/i)).toHaveCount(0);
  await button(page, /^Kanda poha with peanuts,/).click();

  await expect(page.getByRole('heading', { name: 'Kanda poha with peanuts' })).toBeVisible();
  const poha = page.getByRole('checkbox', { name: /^Poha,/ });
  await poha.click();
  await expect(poha).toBeChecked();
  await expectAccessible(page);

  await button(page, 'Start cooking, one step at a time').click();
  await button(page, 'Start 5:00 timer').click();
  await expect(button(page, /^Pause timer, 4:5/)).toBeVisible();
  await expectAccessible(page);
  // The phone lies dark beside the stove: nothing ticks, and the time is up all the same.
  await page.clock.fastForward('05:00');
  await expect(button(page, 'Timer done. Restart timer')).toBeVisible();

  await button(page, 'Next step').click();
  await button(page, 'Previous').click();
  await expect(button(page, 'Start 5:00 timer')).toBeVisible();
  const finish = button(page, 'Finish');
  while (!(await finish.isVisible())) await button(page, 'Next step').click();
  await finish.click();

  await expect(page.getByText('READY TO EAT')).toBeVisible();
  await expect(page.getByText(/^Logging this covers 12\sg of the 80\sg left/)).toBeVisible();
  const loved = page.getByRole('radio', { name: 'Loved it' });
  await loved.click();
  await expect(loved).toBeChecked();
  await expectAccessible(page);
  await expect.poll(() => api('/recipes/kanda-poha/rating', { token })).toEqual({ rating: 4 });

  await button(page, 'Log this meal').click();
  await expect(button(page, 'Breakfast, 470 kilocalories. Tap to add more')).toBeVisible();
  await expect(page).toHaveURL(/\/food$/);
});

test('a recipe found while logging a meal is logged once, though the first answer is lost', async ({
  page,
}) => {
  await open(page, '/food/log-meal?mealType=lunch');
  await page.getByRole('searchbox').fill('kanda');
  await button(page, /^Kanda poha with peanuts/).click();
  await page.route('**/api/meal-logs', async (route) => {
    await route.fetch();
    await route.abort('internetdisconnected');
  });
  await button(page, 'Log This Meal').click();
  await expect(page.getByRole('dialog', { name: 'Food' })).toBeVisible();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(button(page, 'Log This Meal')).toBeEnabled();
  await page.unroute('**/api/meal-logs');
  await button(page, 'Log This Meal').click();
  await expect(button(page, /^Breakfast, 470 kilocalories/)).toBeVisible();
});

test('a recipe is saved, opened from the saved ones, and let go', async ({ page }) => {
  await open(page, '/more/saved-recipes');
  await expect(page.getByText('No saved recipes yet')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Browse recipes').click();
  await button(page, 'Save Kanda poha with peanuts').click();
  await expect(button(page, 'Remove Kanda poha with peanuts from saved recipes')).toBeVisible();

  await page.goto('/more/saved-recipes');
  await expect(button(page, /^Kanda poha with peanuts, 470 kcal/)).toBeVisible();
  await expectAccessible(page);
  await button(page, /^Kanda poha with peanuts, 470 kcal/).click();
  await expect(page.getByRole('heading', { name: 'Kanda poha with peanuts' })).toBeVisible();
  await button(page, 'Back').click();
  await expect(page).toHaveURL(/\/food$/);

  await page.goto('/more/saved-recipes');
  await button(page, 'Remove Kanda poha with peanuts from saved recipes').click();
  await expect(page.getByText('No saved recipes yet')).toBeVisible();
});

test('each step plays its own part of the video', async ({ page }) => {
  // The gallery films a short video; what it made is kept for the recipe.
  await page.addInitScript(() => {
    const create = URL.createObjectURL;
    URL.createObjectURL = (film) => {
      if (film instanceof Blob) Object.assign(window, { film });
      return create.call(URL, film);
    };
  });
  await page.goto('/gallery?section=Video');
  await expect(button(page, 'Pause Step 1')).toBeVisible({ timeout: 20_000 });
  const bytes = await page.evaluate(async () => {
    const { film } = window as unknown as { film: Blob };
    return Array.from(new Uint8Array(await film.arrayBuffer()));
  });
  const url = 'https://videos.example/poha.webm';
  await page.route(url, (route) => route.fulfill({ body: Buffer.from(bytes), contentType: 'video/webm' }));
  await page.route('**/api/recipes/kanda-poha', async (route) => {
    const answer = await route.fetch();
    const steps = [
      { step: 1, startSec: 0 },
      { step: 2, startSec: 3 },
    ];
    const video = { url, durationSec: 6, steps };
    await route.fulfill({ response: answer, json: { ...(await answer.json()), video } });
  });
  await open(page, '/food/cook?recipeId=kanda-poha');
  await button(page, 'Watch this step, 0:03').click();
  await expect(button(page, 'Pause step 1 video')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Next step').click();
  await expect(button(page, 'Pause step 2 video')).toBeVisible();
  await expect
    .poll(() => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime))
    .toBeGreaterThanOrEqual(3);
  await button(page, 'Next step').click();
  await expect(button(page, 'Hide the step video')).toHaveCount(0);
  await expect(page.locator('video')).toHaveCount(0);
});
