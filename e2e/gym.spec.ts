import type { WorkoutSession } from '../src/api/training/workoutSessions';
import { api, expect, expectAccessible, newAccount, registerWithPlan, signIn, test } from './journey';

test('three refused codes, a linked gym, and a machine out of order that is replaced in the session', async ({
  page,
}) => {
  const account = newAccount();
  const token = await registerWithPlan(account, {
    trainingDaysPerWeek: 4,
    preferredTrainingDays: ['tue', 'thu', 'fri', 'sat'],
  });
  const nextWorkoutId = async () =>
    (await api<{ nextWorkout: { workout: { id: string } } }>('/plans/current/next-workout', { token }))
      .nextWorkout.workout.id;
  // It asks for a machine that is out of order. What comes before it depends on the weekday.
  while ((await nextWorkoutId()) !== 'muscle-strength-lower-heavy') {
    const path = `/workouts/${await nextWorkoutId()}/sessions`;
    const { id } = await api<WorkoutSession>(path, { token, body: {} });
    await api(`/workout-sessions/${id}/complete`, { token, body: {} });
  }
  await signIn(page, account, '/more/gym');
  await expect(page.getByRole('heading', { name: 'No gym linked' })).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Enter partner code' }).click();

  const enter = async (code: string, button = 'Link code') => {
    await page.getByRole('textbox', { name: 'Partner code' }).fill(code);
    await page.getByRole('button', { name: button }).click();
  };
  await enter(' nobody ');
  await expect(page.getByText('"NOBODY" doesn\'t match any partner.', { exact: false })).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Try another code' }).click();
  await enter('banyan-opening');
  await expect(page.getByText('"BANYAN-OPENING" is no longer active.', { exact: false })).toBeVisible();
  await page.getByRole('button', { name: 'Try another code' }).click();
  await enter('banyan-lake');
  await expect(page.getByText('Linked', { exact: true })).toBeVisible();
  await expectAccessible(page);

  await page.getByRole('button', { name: 'Change partner code' }).click();
  await enter('banyan-market', 'Replace code');
  await expect(page.getByText('BANYAN-MARKET', { exact: true })).toBeVisible();

  await page.getByRole('button', { name: 'Open My Gym' }).click();
  await expect(page.getByRole('heading', { name: 'Equipment at this gym' })).toBeVisible();
  await expectAccessible(page);
  // What the gym knows of the workout is enough for a swap.
  const plan = '**/api/workouts/muscle-strength-lower-heavy';
  await page.route(plan, (route) => route.fulfill({ status: 500 }));
  await page.getByRole('button', { name: "See today's gym workout" }).click();
  await expect(page.getByRole('heading', { name: 'Exercises and where to do them' })).toBeVisible();
  await expectAccessible(page);

  await expect(page.getByText('swap suggested')).toHaveCount(1);
  await page.getByRole('button', { name: 'Why?' }).click();
  await expect(page.getByRole('dialog', { name: 'Why this swap?' })).toBeVisible();
  await expectAccessible(page);
  const swapTo = await page.getByText('Swap to').locator('xpath=following-sibling::*[1]').textContent();
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Apply change' }).click();
  await expect(page.getByText('swap suggested')).toHaveCount(0);
  await page.unroute(plan);
  await page.getByRole('button', { name: 'Start workout' }).click();
  await expect(page.getByRole('button', { name: 'Log set' }).first()).toBeVisible();
  const [session] = (await api<{ items: WorkoutSession[] }>('/workout-sessions', { token })).items;
  const { exercises } = await api<WorkoutSession>(`/workout-sessions/${session!.id}`, { token });
  expect(exercises?.map(({ exercise }) => exercise.name)).toContain(swapTo);
});
