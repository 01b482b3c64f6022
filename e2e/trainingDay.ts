import type { Page } from '@playwright/test';
import { type Account, api, expect, logIn, newAccount, registerWithPlan } from './journey';

type NextWorkout = {
  week: { todayIsRest: boolean; todayDone: boolean } | null;
  workout: { id: string; name: string } | null;
};

export const DAY = 24 * 60;
const TEN_IN_THE_MORNING = 10 * 60;

/** Until that time of the day comes next in India. */
export const minutesUntil = (timeOfDay: number, now: string) => {
  const passed = Math.floor(Date.parse(now) / 60_000 + 330) % DAY;
  return (timeOfDay - passed + DAY) % DAY;
};

/** A member of whom the server has some history, before they open the app. */
export type Past = { token: string; workoutId: string; wait: (minutes: number) => Promise<unknown> };

type Opening = { account?: Account; live?: (past: Past) => Promise<unknown> };

/** Signs in a member with a plan, in the morning of a day on which it has a workout: hours may pass in it. */
export const openOnTrainingDay = async (page: Page, { account = newAccount(), live }: Opening = {}) => {
  const token = await registerWithPlan(account);
  const next = async () =>
    (await api<{ nextWorkout: NextWorkout }>('/plans/current/next-workout?tzOffsetMinutes=-330', { token }))
      .nextWorkout;
  let now = '';
  const wait = async (minutes: number) => {
    ({ now } = await api<{ now: string }>('/test-controls/clock', { token, body: { minutes } }));
  };
  await wait(0);
  await wait(minutesUntil(TEN_IN_THE_MORNING, now));
  await live?.({ token, workoutId: (await next()).workout!.id, wait });
  const isFree = ({ week }: NextWorkout) => week?.todayIsRest || week?.todayDone;
  while (isFree(await next())) await wait(DAY);
  await page.clock.install({ time: now });
  await page.goto('/');
  await logIn(page, account);
  const workout = (await next()).workout?.name ?? '';
  await expect(page.getByRole('button', { name: `Open today's workout, ${workout}` })).toBeVisible();

  let time = Date.parse(now);
  return {
    token,
    workout,
    now: new Date(now),
    /** For the member, their phone and the server alike. The app is opened anew. */
    passDays: async (days: number) => {
      await wait(days * DAY);
      time += days * DAY * 60_000;
      await page.clock.setSystemTime(time);
      await page.reload();
      await expect(page.getByRole('button', { name: 'Search' })).toBeVisible();
      return new Date(time);
    },
  };
};

/** Five weeks in which the member trained every other day and found it hard. */
export const trainHard = async ({ token, workoutId, wait }: Past) => {
  await api('/users/me/workout-settings', { token, method: 'PATCH', body: { autoDeloadWeek: true } });
  for (let day = 0; day < 36; day += 2) {
    await wait(2 * DAY);
    const { id } = await api<{ id: string }>(`/workouts/${workoutId}/sessions`, { token, method: 'POST' });
    await api(`/workout-sessions/${id}/complete`, { token, method: 'POST' });
    await api(`/workout-sessions/${id}/feel`, { token, method: 'PATCH', body: { feel: 'hard' } });
  }
  // On the day itself, today's workout would be done. Days of rest may follow, and the last full week still has two workouts.
  await wait(DAY);
};
