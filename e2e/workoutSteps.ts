import type { Page } from '@playwright/test';
import type { SetLog, WorkoutSession } from '../src/api/training/workoutSessions';
import type { WorkoutSettings } from '../src/api/training/workoutSettings';
import { api, expect, newAccount, registerWithPlan, signIn } from './journey';

export type Member = { token: string; workout: { id: string; name: string } };

/** Signs in a member with a plan and opens its first workout. */
export const openWorkout = async (
  page: Page,
  { settings, ...answers }: { settings?: Partial<WorkoutSettings>; sessionLengthMinutes?: number } = {},
): Promise<Member> => {
  const account = newAccount();
  const token = await registerWithPlan(account, answers);
  if (settings) await api('/users/me/workout-settings', { token, method: 'PATCH', body: settings });
  const { plan } = await api<{ plan: { programId: string } }>('/plans/current', { token });
  const { workouts } = await api<{ workouts: Member['workout'][] }>(`/programs/${plan.programId}`, { token });
  const workout = workouts[0]!;
  await signIn(page, account, `/train/workout?workoutId=${workout.id}`);
  return { token, workout };
};

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
export const logButton = (page: Page) => button(page, /^Log set \d+$/);
/** On the last exercise there are two: at the top, and where "Next exercise" was. */
export const finishButton = (page: Page) => button(page, 'Finish workout').last();
export const dialog = (page: Page, title: string) => page.getByRole('dialog', { name: title });
export const answer = (page: Page, title: string, choice: string) =>
  dialog(page, title).getByRole('button', { name: choice }).click();

export const start = async (page: Page) => {
  await button(page, 'Start Workout').click();
  await expect(logButton(page)).toBeEnabled();
  // At first a workout takes no press.
  await logButton(page).click({ trial: true });
};

export const jumpTo = async (page: Page, name: string) => {
  await button(page, `Log ${name} now`).click();
  await expect(page.getByRole('heading', { level: 2, name })).toBeInViewport();
};

/** Logs this many sets as they are proposed. */
export const logSets = async (page: Page, count: number) => {
  for (let set = 0; set < count; set += 1) await logButton(page).click();
};

/** What the server has of the workout. */
export const sessionOf = async ({ token, workout }: Member) => {
  const { items } = await api<{ items: WorkoutSession[] }>('/workout-sessions', { token });
  const session = items.find(({ workoutId }) => workoutId === workout.id)!;
  const { exercises, setLogs, ...rest } = await api<WorkoutSession>(`/workout-sessions/${session.id}`, {
    token,
  });
  const setsOf = (name: string) =>
    setLogs.filter(
      ({ exerciseId }) => exercises?.find((row) => row.exerciseId === exerciseId)?.exercise.name === name,
    );
  return { ...rest, setLogs, setsOf, exercises: exercises ?? [] };
};
export const numbers = (sets: SetLog[]) =>
  sets.map(({ setNumber, weightKg, reps }) => [setNumber, weightKg, reps]);
