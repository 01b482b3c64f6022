import type { Page } from '@playwright/test';
import { api, expect, expectAccessible, test } from './journey';
import { DAY, openOnTrainingDay, type Past, trainHard } from './trainingDay';
import { start } from './workoutSteps';

const review = (page: Page) => page.getByRole('button', { name: 'Review (1 min)' });
const useIt = (page: Page) => page.getByRole('button', { name: 'Use it' }).click();
const backToToday = (page: Page) => page.getByRole('button', { name: 'Back to Today' }).click();

/** Five weeks without training, after which the server suggests a lighter programme. */
const missAll = async ({ token, wait }: Past) => {
  await wait(35 * DAY);
  await api('/recommendations/generate', { token, method: 'POST' });
};

test('a lighter day is asked for once, and pushes neither the page nor a thumb away', async ({ page }) => {
  const { token, now } = await openOnTrainingDay(page);
  const date = now.toISOString().slice(0, 10);
  const night = { date, sleepHours: 3, soreness: 5, energyLevel: 1, restingHeartRate: 90 };
  await api('/recovery', { token, method: 'PUT', body: night });

  // What the ideas rest on comes late.
  const way = page.getByRole('button', { name: 'Start Workout' });
  const openBeforeIdeas = async () => {
    let answer = () => {};
    const late = new Promise<void>((resolve) => {
      answer = resolve;
    });
    await page.route('**/api/recommendations/current', async (route) => {
      await late;
      await route.continue();
    });
    await page.reload();
    await expect(page.getByText('Your setup')).toBeVisible();
    await expect(page.getByText('Sleep 3h 00m')).toBeVisible();
    return answer;
  };
  const answerTouched = await openBeforeIdeas();
  await page.getByText('Your setup').click();
  const before = await way.boundingBox();
  answerTouched();
  await expect(review(page)).toBeVisible();
  await expect.poll(async () => (await way.boundingBox())?.y).toBeCloseTo(before!.y, 0);

  const answerUntouched = await openBeforeIdeas();
  answerUntouched();
  await expect(review(page)).toBeVisible();
  await expect(page.getByRole('heading', { name: /^Good / })).toBeInViewport();
  await expectAccessible(page);

  await review(page).click();
  await expect(page.getByRole('heading', { name: 'Go lighter today' })).toBeVisible();
  await expectAccessible(page);
  await useIt(page);
  await expect(page.getByText('1 used, 0 skipped.')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Start gentle mobility' }).click();
  await expect(page.getByText('Shoulder & hamstring mobility').first()).toBeVisible();

  await page.goto('/today');
  await expect(page.getByText('Daily reminders')).toBeVisible();
  await expect(page.getByText('Your setup')).toBeVisible();
  await expect(review(page)).toBeHidden();
});

test('a lighter week is there for its seven days, on Today and in the workout', async ({ page }) => {
  const { now, passDays } = await openOnTrainingDay(page, { live: trainHard });
  await review(page).click();
  await expect(page.getByRole('heading', { name: /Lighter week from Mon/ })).toBeVisible();
  await useIt(page);
  await backToToday(page);
  const note = page.getByText('This is your lighter week');

  const weekday = new Date(now.getTime() + 330 * 60_000).getUTCDay();
  const untilMonday = (8 - weekday) % 7;
  if (untilMonday > 0) await passDays(untilMonday);
  await expect(note).toBeVisible();
  await page.getByRole('button', { name: 'Start Workout' }).click();
  await start(page);
  await expect(page.getByText('Lighter week.')).toBeVisible();
  await expectAccessible(page);

  await page.goto('/today');
  await passDays(6);
  await expect(note).toBeVisible();
  await passDays(1);
  await expect(page.getByText('Daily reminders')).toBeVisible();
  await expect(note).toBeHidden();
});

test('a switch of programme happens with a yes, and today has its workout', async ({ page }) => {
  await openOnTrainingDay(page, { live: missAll });
  await review(page).click();
  await expect(page.getByRole('heading', { name: 'Switch to Quvera Strength Basics' })).toBeVisible();
  await useIt(page);
  await backToToday(page);
  await expect(page.getByText('Your planned session from Quvera Strength Basics is ready.')).toBeVisible();
  await expect(review(page)).toBeHidden();
});

test('a coach who takes over in the middle of a review decides instead', async ({ page }) => {
  const { token } = await openOnTrainingDay(page, { live: missAll });
  const programOf = async () =>
    (await api<{ plan: { programName: string } }>('/plans/current', { token })).plan.programName;
  const program = await programOf();
  await review(page).click();
  await expect(page.getByRole('heading', { name: 'Switch to Quvera Strength Basics' })).toBeVisible();
  await api('/test-controls/coach', { token, body: { fullName: 'Neha Kulkarni' } });
  await useIt(page);
  await expect(page.getByText('Your coach reviews plan changes for you')).toBeVisible();
  await expect(page.getByText('0 used, 0 skipped.')).toBeVisible();
  await backToToday(page);
  await expect(page.getByText('Your coach Neha Kulkarni manages your plan')).toBeVisible();
  expect(await programOf()).toBe(program);
});
