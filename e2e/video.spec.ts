import type { Locator, Page } from '@playwright/test';
import { expect, test } from './journey';

const openVideos = async (page: Page) => {
  await page.goto('/gallery?section=Video');
  // The gallery films the clip itself before it plays it.
  await expect(page.getByRole('button', { name: 'Pause Step 1' })).toBeVisible({ timeout: 20_000 });
};

const look = (picture: Locator) =>
  picture.evaluate(({ muted, paused, currentTime }: HTMLVideoElement) => ({ muted, paused, currentTime }));
const second = async (picture: Locator) => (await look(picture)).currentTime;

test('a video waits for a tap, pauses, and goes on where it stood, with sound if asked', async ({ page }) => {
  await openVideos(page);
  const pictures = page.locator('video');
  const shown = await pictures.count();
  await page.getByRole('button', { name: 'Play Masala oats, 0:06' }).click();
  await expect(pictures).toHaveCount(shown + 1);

  const picture = pictures.first();
  await expect.poll(() => second(picture)).toBeGreaterThan(1);
  await page.getByRole('button', { name: 'Pause Masala oats' }).click();
  const paused = await look(picture);
  expect(paused).toMatchObject({ muted: true, paused: true });

  await page.getByRole('button', { name: 'Turn sound on' }).first().click();
  await page.getByRole('button', { name: 'Play Masala oats' }).click();
  const resumed = await look(picture);
  expect(resumed).toMatchObject({ muted: false, paused: false });
  expect(resumed.currentTime).toBeGreaterThanOrEqual(paused.currentTime);
});

test('a step of a recipe is repeated within its bounds, or played once and again', async ({ page }) => {
  await openVideos(page);
  const step = page.locator('video').first();
  const seen: number[] = [];
  await expect
    .poll(
      async () => seen.push(await second(step)) && seen.some((time, index) => time < (seen[index - 1] ?? 0)),
    )
    .toBe(true);
  expect(Math.min(...seen)).toBeGreaterThanOrEqual(1);
  expect(Math.max(...seen)).toBeLessThan(4);

  await page.getByRole('button', { name: 'Other step' }).click();
  await expect(page.getByRole('button', { name: 'Pause Step 2' })).toBeVisible();
  await expect.poll(() => second(step)).toBeGreaterThanOrEqual(4);

  await page.getByRole('button', { name: 'Play Second step, 0:02' }).click();
  const once = page.locator('video').nth(1);
  const again = page.getByRole('button', { name: 'Play Second step', exact: true });
  await expect(page.getByRole('button', { name: 'Pause Second step' })).toBeVisible();
  await again.click();
  await expect.poll(() => second(once)).toBeLessThan(5.5);
  expect(await look(once)).toMatchObject({ paused: false });
});
