import type { Page } from '@playwright/test';
import type { Measurement } from '../src/api/progress/measurements';
import type { ProgressPhoto } from '../src/api/progress/progressPhotos';
import {
  api,
  expect,
  expectAccessible,
  leaveAndReturn,
  newAccount,
  registerWithPlan,
  signIn,
  test,
} from './journey';
import { lookAt, sidewaysPhoto } from './sidewaysPhoto';
import { DAY, openOnTrainingDay, trainHard } from './trainingDay';

const HUB = '/more/progress';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name, exact: true });

test('a weigh-in in pounds shows the way to the goal on every page that knows of it', async ({ page }) => {
  const account = newAccount();
  const token = await registerWithPlan(account);
  await api('/users/me', {
    token,
    method: 'PATCH',
    body: { unitPreferences: { weight: 'lb', height: 'ft' } },
  });
  await api('/measurements', { token, body: { weightKg: 80 } });
  // On the same day, the next one would only correct it.
  const { now } = await api<{ now: string }>('/test-controls/clock', { token, body: { minutes: 24 * 60 } });
  await page.clock.install({ time: now });
  await signIn(page, account, HUB);

  await expect(page.getByText(/^Current\sweight\s176\.4\slb\. Set a goal weight/)).toBeVisible();
  await expectAccessible(page);
  // A slip of the finger, told as one and as easily put right.
  for (const typed of ['94.3', '154.3']) {
    await button(page, 'Set a goal weight').click();
    await page.getByRole('textbox', { name: 'Goal weight' }).fill(typed);
    await button(page, 'Save Goals').click();
    if (typed === '94.3') await expect(page.getByText(/^This goal is low for your height\./)).toBeVisible();
  }
  await expect(page.getByText('Just getting started')).toBeVisible();

  await button(page, 'Log weight').first().click();
  const weight = page.getByRole('textbox', { name: 'Weight in lb' });
  await expect(weight).toBeFocused();
  await weight.fill('661.5');
  await expect(page.getByText('Enter a weight between 44.1 and 661.4 lb.')).toBeVisible();
  await expect(button(page, 'Save weight')).toBeDisabled();
  await weight.fill('164,5');
  await expect(page.getByText(/^↓\s11\.9\slb\ssince your last weigh-in$/)).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Save weight').click();

  await expect(page.getByText('Past the halfway mark')).toBeVisible();
  await expect(
    page.getByText(/11\.9\slb\sdown\ssince you started\. 10\.2\slb\sto your 154\.3\slb\sgoal/),
  ).toBeVisible();
  await expect(page.getByRole('img', { name: 'Body weight chart, 2 weigh-ins' })).toBeVisible();
  const { items } = await api<{ items: Measurement[] }>('/measurements', { token });
  expect(items.map(({ weightKg }) => weightKg)).toEqual([74.62, 80]);

  await button(page, /^Body composition\. /).click();
  await expect(
    page.getByRole('img', { name: /^BMI, estimated: 28\.4\. Above the healthy range/ }),
  ).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Add Body fat %').click();
  await expect(page.getByRole('textbox', { name: /^Body Fat %/ })).toBeVisible();
  await page.getByRole('tab', { name: 'Today' }).last().click();
  await expect(page.getByText(/^164\.5\s→\s154\.3\slb$/)).toBeVisible();
});

test('the first photo lies under the latest, and one that is deleted is gone', async ({ page }) => {
  const account = newAccount();
  const token = await registerWithPlan(account);
  await api('/measurements', { token, body: { weightKg: 71.8 } });
  await signIn(page, account, `${HUB}/photos`);
  const add = async (name: string, buffer: Buffer) => {
    const choosing = page.waitForEvent('filechooser');
    await button(page, 'Upload photo').click();
    await (await choosing).setFiles({ name, mimeType: 'image/jpeg', buffer });
  };
  await expectAccessible(page);
  await add('sideways.jpg', await sidewaysPhoto(page));
  const tiles = page.getByRole('button', { name: /^Photo from .*, 71\.8\skg$/ });
  await expect(tiles).toHaveCount(1);
  await expect(page.getByText('You have one photo so far.')).toBeVisible();
  const [stored] = (await api<{ items: ProgressPhoto[] }>('/progress-photos', { token })).items;
  expect(await lookAt(page, stored!.imageData)).toEqual({
    type: 'image/jpeg',
    size: [900, 1200],
    colors: ['sky', 'grass'],
    hasCameraData: false,
  });

  // What a phone calls a picture says nothing about it.
  const drawn = await page.screenshot({ type: 'png' });
  await page.route('**/api/progress-photos*', async (route) => {
    if (route.request().method() === 'GET') return route.abort();
    await route.fetch();
    await route.abort();
  });
  await add('drawing.png', drawn);
  // Nobody can take the same photo twice.
  const doubt = page.getByRole('dialog', { name: 'Progress photos' });
  await expect(doubt).toContainText('Check your connection and try again.');
  await page.unroute('**/api/progress-photos*');
  await doubt.getByRole('button', { name: 'Try again' }).click();
  await expect(tiles).toHaveCount(2);

  const slider = page.getByRole('slider', { name: /^Before and after comparison, / });
  await expect(slider).toHaveAttribute('aria-valuenow', '50');
  await expectAccessible(page);
  const { x, y, width } = (await slider.boundingBox())!;
  await page.mouse.move(x + width * 0.4, y + 100);
  await page.mouse.down();
  await expect(slider).toHaveAttribute('aria-valuenow', '40');
  await page.mouse.move(x + width * 0.25, y + 180, { steps: 5 });
  await expect(slider).toHaveAttribute('aria-valuenow', '25');
  await page.mouse.move(x - 50, y + 180, { steps: 3 });
  await page.mouse.up();
  await expect(slider).toHaveAttribute('aria-valuenow', '0');
  await slider.press('ArrowRight');
  await expect(slider).toHaveAttribute('aria-valuenow', '5');

  await tiles.first().click();
  await expect(page.getByRole('img', { name: 'Progress photo' }).first()).toBeInViewport();
  await expectAccessible(page);
  await button(page, 'Delete').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();
  await expect(tiles).toHaveCount(1);
  await expect(page.getByRole('img', { name: 'Progress photo' })).toHaveCount(0);
  expect((await api<{ items: ProgressPhoto[] }>('/progress-photos', { token })).items).toEqual([stored]);
});

test('of years of photos only those pictures come that are looked at', async ({ page }) => {
  const account = newAccount();
  const token = await registerWithPlan(account);
  for (let number = 10; number < 70; number += 1) {
    await api('/progress-photos', { token, body: { imageData: `data:image/jpeg;base64,/9j/AA${number}` } });
  }
  const { items } = await api<{ items: ProgressPhoto[] }>('/progress-photos?without=pictures', { token });
  const asked = new Set<string>();
  page.on('request', (request) => {
    const [, id] = /\/progress-photos\/(\w+)/.exec(request.url()) ?? [];
    if (id) asked.add(id);
  });
  await signIn(page, account, HUB);
  await expect(page.getByText(/^60\sphotos/)).toBeVisible();
  await expect.poll(() => [...asked]).toEqual([items[0]!.id]);

  await button(page, /^Transformation gallery, view gallery/).click();
  const tiles = page.getByRole('button', { name: /^Photo from / });
  await tiles.first().scrollIntoViewIfNeeded();
  await expect.poll(() => asked.has(items[3]!.id)).toBe(true);
  await tiles.nth(56).scrollIntoViewIfNeeded();
  await expect.poll(() => asked.has(items[56]!.id)).toBe(true);
  expect(asked.size).toBeLessThan(45);
});

test('a day and a week are each asked about once, also on a page left open overnight', async ({ page }) => {
  const { token, now } = await openOnTrainingDay(page);
  await page.goto(`${HUB}/check-in`);
  const rate = async (energy: number) => {
    await page.getByRole('radio', { name: `Energy: ${energy} of 5` }).click();
    await page.getByRole('radio', { name: 'Soreness: 2 of 5' }).click();
    await page.getByRole('radio', { name: 'Adherence to plan: 5 of 5' }).click();
  };
  await rate(4);
  await page.getByRole('textbox', { name: 'Note (optional)' }).fill('  Slept well ');
  await expectAccessible(page);
  await button(page, 'Check In for Today').click();
  await expect(heading(page, "You've checked in today")).toBeVisible();
  await expect(page.getByText('Slept well')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Weekly').click();
  await rate(3);
  await button(page, 'Check In for This Week').click();
  await expect(heading(page, "You've checked in this week")).toBeVisible();

  await api('/test-controls/clock', { token, body: { minutes: DAY } });
  await page.clock.setSystemTime(now.getTime() + DAY * 60_000);
  await leaveAndReturn(page);
  await expect(heading(page, "You've checked in this week")).toBeVisible();
  await button(page, 'Daily').click();
  await expect(button(page, 'Check In for Today')).toBeDisabled();
  await expect(page.getByText(/^(Daily|Weekly)\s·\s/)).toHaveCount(2);
});

test('a switch of programme is explained, accepted, and today has its workout', async ({ page }) => {
  await openOnTrainingDay(page, { live: ({ wait }) => wait(35 * DAY) });
  await page.goto(`${HUB}/review`);
  await expectAccessible(page);
  await button(page, 'Check for a Recommendation').click();
  await expect(heading(page, 'Switch to Quvera Strength Basics')).toBeVisible();
  await expect(page.getByText(/^You did 0 of the 12 workouts of the last 4 weeks\./).last()).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Choose a Different Program').click();
  await expect(page.getByRole('radio', { name: /Eat Well/ })).toHaveCount(0);
  await expectAccessible(page);
  await button(page, 'Cancel').click();
  await button(page, 'Accept & Switch').click();
  await expect(page.getByText('Accepted', { exact: true })).toBeVisible();
  await expect(button(page, 'Decline')).toBeHidden();
  await page.getByRole('tab', { name: 'Today' }).last().click();
  await expect(page.getByText('Your planned session from Quvera Strength Basics is ready.')).toBeVisible();
});

test('a coached member asks for a review, and only once', async ({ page }) => {
  const { token } = await openOnTrainingDay(page);
  await api('/test-controls/coach', { token, body: { fullName: 'Neha Kulkarni' } });
  await page.goto(`${HUB}/review`);
  await button(page, 'Ask for a review').click();
  await expect(page.getByText('Sent. Your coach will look at it and let you know.')).toBeVisible();
  await expectAccessible(page);
  await page.reload();
  await expect(page.getByText(/^You asked Neha Kulkarni to review your plan\./)).toBeVisible();
  await expect(button(page, 'Ask for a review')).toBeHidden();
  await button(page, 'Why This Changed').click();
  await expect(heading(page, 'Continue Current Plan')).toBeVisible();
  await expect(page.getByText('Your coach reviews plan changes for you').last()).toBeVisible();
  await expect(button(page, 'Decline')).toBeHidden();
});

test('a lighter week said yes to among the insights stands in the history', async ({ page }) => {
  await openOnTrainingDay(page, { live: trainHard });
  await page.goto(`${HUB}/insights`);
  await expect(
    page.getByText(/^You rated at least one workout Hard in each of the last 4 weeks\./),
  ).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Use it').click();
  await expect(page.getByText('Lighter week saved. Today will remind you.')).toBeVisible();
  await expect(button(page, 'Use it')).toBeHidden();
  await page.getByRole('link', { name: 'Decision history ›' }).click();
  await expect(heading(page, /^Lighter week from Mon/)).toBeVisible();
  await button(page, 'Why it was suggested ›').click();
  await expectAccessible(page);
  await button(page, 'Kept plan · 0').click();
  await expect(heading(page, /^Lighter week from/)).toBeHidden();
});
