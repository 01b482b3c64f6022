import { join } from 'node:path';
import type { Exercise } from '../src/api/training/exercises';
import type { Routine } from '../src/api/training/routines';
import type { WorkoutSession } from '../src/api/training/workoutSessions';
import {
  api,
  expect,
  expectAccessible,
  logIn,
  newAccount,
  openAsMember,
  register,
  signIn,
  tapHastily,
  test,
} from './journey';
import { answer, button, dialog, finishButton, logSets } from './workoutSteps';

test('an exercise is found, put into a routine, started and logged', async ({ page }) => {
  const account = newAccount();
  const token = await register(account);
  const routines = async () => (await api<{ items: Routine[] }>('/routines', { token })).items;
  await page.goto('/');
  await logIn(page, account);
  await page.getByRole('tab', { name: 'Workouts' }).click();
  await button(page, 'Exercise Library').click();
  await expect(page.getByText(/^Showing (\d+) of \1 exercises$/)).toBeAttached();
  await expectAccessible(page);
  await page.getByRole('searchbox').fill(' GOBLET ');
  await button(page, /^Quads$/).click();
  await expect(page.getByText(/^Showing 1 of/)).toBeVisible();
  await button(page, /^Barbell$/).click();
  await expect(page.getByText('No exercises match')).toBeVisible();
  await button(page, /^Dumbbell$/).click();
  await button(page, /^Goblet Squat, /).click();
  await expect(page.getByText('Step-by-Step Form Guide')).toBeVisible();
  await expectAccessible(page);

  await button(page, 'Add to Routine').click();
  await expect(page.getByText('You have no saved routines yet.')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Create new routine').click();
  await expect(button(page, 'Save & start workout')).toBeDisabled();
  await page.getByRole('textbox', { name: 'Name' }).fill('Leg day');
  await button(page, 'Add exercise').click();
  await page.getByRole('searchbox').fill('plank');
  await expectAccessible(page);
  await button(page, 'Add Forearm Plank').click();
  await expectAccessible(page);
  await button(page, 'Create routine').click();

  // Another phone changes the list while this one still has the old copy.
  await button(page, 'Add to Routine').click();
  await expect(button(page, 'Add to Leg day')).toBeVisible();
  const [routine] = await routines();
  await api(`/routines/${routine!.id}`, {
    token,
    method: 'PATCH',
    body: { exercises: [{ exerciseId: 'glute-bridge', targetSets: 2, targetReps: 12, restSeconds: 45 }] },
  });
  await button(page, 'Add to Leg day').click();
  await expect(page.getByText('Added to Leg day')).toBeVisible();
  expect((await routines())[0]!.exercises.map(({ exerciseId }) => exerciseId)).toEqual([
    'glute-bridge',
    'goblet-squat',
  ]);

  await page.getByRole('tab', { name: 'Workouts' }).click();
  await button(page, 'My Routines').click();
  await expect(page.getByText('Goblet Squat · 3 x 10')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Edit').click();
  const squat = page.getByRole('group', { name: 'Goblet Squat' });
  await squat.getByRole('button', { name: 'Up' }).click();
  await squat.getByRole('button', { name: 'Decrease Sets' }).click();
  await button(page, 'Save & start workout').click();
  await expect(page.getByRole('heading', { level: 2, name: 'Goblet Squat' })).toBeInViewport();
  await logSets(page, 2);
  await finishButton(page).click();
  await answer(page, 'Finish this workout now?', 'Finish workout');
  await expect(page.getByText('Workout Complete!')).toBeVisible();
  const { items } = await api<{ items: WorkoutSession[] }>('/workout-sessions', { token });
  expect(items.map(({ workoutId, status }) => [workoutId, status])).toEqual([[routine!.id, 'completed']]);
  expect(items[0]!.setLogs.map(({ exerciseId }) => exerciseId)).toEqual(['goblet-squat', 'goblet-squat']);

  await page.goto('/train/routines');
  await button(page, 'Delete').click();
  await expect(dialog(page, 'Delete routine?')).toBeVisible();
  await answer(page, 'Delete routine?', 'Delete');
  await expect(page.getByText('No routines yet')).toBeVisible();
  await expectAccessible(page);
});

test('a credited video shows an exercise, and one that may not be shown gives way', async ({ page }) => {
  const video: Exercise['video'] = {
    url: 'https://videos.example/squat.webm',
    durationSec: 2,
    aspect: '9:16',
    credit: {
      author: 'Asha Rao',
      licence: 'CC BY 4.0',
      licenceUrl: 'https://licences.example/by',
      sourceUrl: 'https://videos.example/squat',
      changes: 'Shortened',
    },
  };
  await page.route('https://videos.example/squat.webm', (route) =>
    route.fulfill({ path: join(__dirname, '../server/demo/squat.webm'), contentType: 'video/webm' }),
  );
  await page.route('**/api/exercises/goblet-squat', async (route) => {
    const answered = await route.fetch();
    await route.fulfill({ response: answered, json: { ...(await answered.json()), video } });
  });
  await openAsMember(page);
  await page.goto('/train/exercise?exerciseId=goblet-squat');
  await expect(page.getByRole('link', { name: 'Licence: CC BY 4.0' })).toBeVisible();
  await expect(page.getByRole('link', { name: 'Video source' })).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Play Goblet Squat video, 0:02').click();
  await expect(button(page, 'Pause Goblet Squat video')).toBeVisible();

  video.credit.sourceUrl = 'http://videos.example/squat';
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Goblet Squat' })).toBeVisible();
  await expect(button(page, /Goblet Squat video/)).toBeHidden();
});

test('a hasty finger that creates a routine starts no other', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 720 });
  const account = newAccount();
  const token = await register(account);
  const exercises = [{ exerciseId: 'goblet-squat', targetSets: 2, targetReps: 12, restSeconds: 45 }];
  for (const name of ['Legs', 'Arms']) await api('/routines', { token, body: { name, exercises } });
  await signIn(page, account, '/train/routines');
  await button(page, 'New routine').click();
  await page.getByRole('textbox', { name: 'Name' }).fill('Core');
  for (const name of ['Forearm Plank', 'Glute Bridge']) {
    await button(page, 'Add exercise').click();
    await page.getByRole('searchbox').fill(name);
    await button(page, `Add ${name}`).click();
  }
  expect(await tapHastily(page, button(page, 'Create routine'), page.getByText('Routine created'))).toBe(
    'Start',
  );
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Core' })).toBeVisible();
  expect(await api('/workout-sessions', { token })).toMatchObject({ items: [] });
});
