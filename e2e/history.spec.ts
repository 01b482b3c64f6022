import type { Page } from '@playwright/test';
import type { SetLog } from '../src/api/training/workoutSessions';
import {
  api,
  expect,
  expectAccessible,
  goOffline,
  goOnline,
  newAccount,
  registerWithPlan,
  signIn,
  test,
} from './journey';
import { button, dialog } from './workoutSteps';

const WORKOUT = 'muscle-strength-upper-heavy';

const openAsTrained = async (page: Page, path: string) => {
  const account = newAccount();
  const token = await registerWithPlan(account);
  const train = async (...weights: number[]) => {
    const { id } = await api<{ id: string }>(`/workouts/${WORKOUT}/sessions`, { token, method: 'POST' });
    for (const [index, weightKg] of weights.entries()) {
      const set = { exerciseId: 'barbell-row', setNumber: index + 1, reps: 8, weightKg };
      await api<SetLog>(`/workout-sessions/${id}/sets`, { token, body: set });
    }
    return id;
  };
  await signIn(page, account);
  return { token, train, open: () => page.goto(path) };
};

test('a mistyped set is corrected weeks later, and every figure follows', async ({ page }) => {
  const { token, train, open } = await openAsTrained(page, '/train/history');
  await open();
  await expect(button(page, 'Find your first workout')).toBeVisible();
  await expectAccessible(page);

  // Meant were 55 kg.
  const id = await train(550, 50);
  await api(`/workout-sessions/${id}/complete`, { token, method: 'POST' });
  await open();
  const row = button(page, /, Completed$/);
  await expect(row).toContainText('2 sets · 4,800 kg');
  await expectAccessible(page);

  await row.click();
  await expect(page.getByRole('heading', { name: 'Barbell Row' })).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Edit set 1').click();
  const sheet = page.getByRole('dialog');
  await sheet.getByLabel('Weight (kg)').fill('55');
  await expectAccessible(page);
  await sheet.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Set 1 · 55kg × 8')).toBeVisible();
  await expect(sheet).toBeHidden();
  await page.goBack();
  await expect(row).toContainText('2 sets · 840 kg');

  await button(page, 'View Analytics').click();
  await expect(page.getByText('55kg x 8')).toBeVisible();
  await expect(page.getByRole('img', { name: /^Weekly training volume in kg.*840/ })).toBeVisible();
  await expectAccessible(page);
  const download = page.waitForEvent('download');
  await button(page, 'Export workout data as CSV').click();
  const file = await download;
  expect(file.suggestedFilename()).toBe('quvera-workouts.csv');
  const text = Buffer.concat(await (await file.createReadStream()).toArray()).toString();
  expect(text).toMatch(
    /^\uFEFFdate,workout,program,status,duration_min,sets,volume_kg\n.*,completed,0,2,840$/,
  );

  await goOffline(page);
  await page.goto('/train/history');
  await expect(row).toContainText('2 sets · 840 kg');
  await goOnline(page);
});

test('whoever only runs has a history too, which a deleted run leaves for good', async ({ page }) => {
  const { token, open } = await openAsTrained(page, '/train/history');
  const run = { kind: 'run', source: 'manual', durationSeconds: 1800, distanceMeters: 5000 };
  for (const day of ['02', '04', '06']) {
    await api('/activities', { token, body: { ...run, startedAt: `2026-03-${day}T01:00:00.000Z` } });
  }
  await page.route('**/api/activities', (route) => route.fulfill({ status: 500 }));
  await open();
  await expect(button(page, 'Try again')).toBeVisible();
  await page.unroute('**/api/activities');
  await button(page, 'Try again').click();
  const runs = button(page, 'Outdoor Run, Completed');
  await expect(runs).toHaveCount(3);
  const remove = async () => {
    await button(page, 'Delete activity').click();
    await dialog(page, 'Delete activity?').getByRole('button', { name: 'Delete' }).click();
  };
  const expectWithoutNetwork = async (count: number) => {
    // The saved copy is written a moment later.
    await page.waitForTimeout(1500);
    await goOffline(page);
    await open();
    await expect(runs).toHaveCount(count);
    await goOnline(page);
  };
  await runs.first().click();
  await remove();
  await expect(runs).toHaveCount(2);
  await expectWithoutNetwork(2);

  // Nobody has looked at the history since this start.
  await page.goto('/train/activity?kind=run');
  await page
    .getByRole('button', { name: /^Run on / })
    .first()
    .click();
  await remove();
  await expect(page.getByRole('button', { name: /^Run on / })).toHaveCount(1);
  await expectWithoutNetwork(1);
});

test('two sessions side by side, a day, a name, and a kind that nobody records', async ({ page }) => {
  const { token, train, open } = await openAsTrained(page, '/train/history');
  for (const weight of [40, 50]) {
    await api(`/workout-sessions/${await train(weight)}/complete`, { token, method: 'POST' });
    await api('/test-controls/clock', { token, body: { minutes: 1 } });
  }
  await train(60);
  await open();
  await button(page, 'Compare Side by Side').click();
  for (const row of await button(page, /, (Completed|In progress)$/).all()) await row.click();
  await expect(page.getByRole('heading', { name: 'Comparison' })).toBeInViewport();
  await expectAccessible(page);
  await button(page, 'Cancel Compare').click();

  await button(page, /, workout logged$/).click();
  await expect(page.getByRole('heading', { name: /^Recent Workouts - / })).toBeVisible();
  await page.getByRole('searchbox').fill('swimming');
  await expect(page.getByText('No workouts match')).toBeVisible();
  await button(page, 'Yoga').click();
  await expect(page.getByText('No yoga sessions')).toBeVisible();
});

test('a clip too large is refused, one is sent, and the coach’s answer is read', async ({ page }) => {
  await page.clock.install();
  const { token, open } = await openAsTrained(page, '/train/form-analysis');
  await open();
  await expect(page.getByText('No submissions yet.')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('checkbox').click();

  const choose = async (megabytes: number) => {
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Choose video').click();
    const buffer = Buffer.alloc(megabytes * 1024 * 1024, 7);
    await (await chooser).setFiles({ name: 'squat.mp4', mimeType: 'video/mp4', buffer });
  };
  await choose(7);
  await expect(page.getByText(/^That clip is 7\.0 MB\./)).toBeVisible();
  await choose(1);
  await expect(page.getByText('No exercise selected · 1.0 MB')).toBeVisible();
  await expect(page.getByText('No coach to review this yet')).toBeVisible();
  await expectAccessible(page);

  await api('/test-controls/coach', { token, body: { fullName: 'Ravi Rao' } });
  await open();
  await page.getByRole('checkbox').click();
  await button(page, 'Pick exercise').click();
  const picker = dialog(page, 'Pick an exercise');
  await picker.getByRole('searchbox').fill('back squat');
  await expectAccessible(page);
  await picker.getByRole('button', { name: 'Select Barbell Back Squat' }).click();
  await expect(picker).toBeHidden();
  await choose(1);
  await button(page, 'Submit for coach review').click();
  await expect(page.getByText('Queued for review')).toBeVisible();

  await api('/test-controls/form-review', { token, body: { note: 'Good depth.' } });
  await page.getByRole('tab', { name: 'Today' }).click();
  await page.clock.fastForward(31_000);
  await page.getByRole('tab', { name: 'Workouts' }).click();
  await expect(page.getByText(/^Coach note \(.+\): Good depth\.$/)).toBeVisible();
  await expectAccessible(page);
});
