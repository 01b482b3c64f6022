import type { Page } from '@playwright/test';
import type { NextWorkout, Plan } from '../src/api/training/plans';
import type { MyProgramEntry, ProgramProgress } from '../src/api/training/programs';
import {
  api,
  expect,
  expectAccessible,
  keptOnPhone,
  logIn,
  newAccount,
  registerWithPlan,
  test,
} from './journey';
import { answer, button, dialog, logSets, start } from './workoutSteps';

const DAY = 24 * 60;
const WEEK = 7 * DAY;

/** Signs in a member with a plan at its first workout, and opens the Train tab. */
const openTraining = async (page: Page) => {
  const account = newAccount();
  const token = await registerWithPlan(account);
  const next = async () =>
    (await api<{ nextWorkout: NextWorkout | null }>('/plans/current/next-workout', { token })).nextWorkout;
  const wait = async (minutes: number) =>
    new Date((await api<{ now: string }>('/test-controls/clock', { token, body: { minutes } })).now);
  let now = await wait(0);
  while ((await next())?.week?.todayIsRest) now = await wait(DAY);
  await page.clock.install({ time: now });
  await page.goto('/');
  await logIn(page, account);
  await page.getByRole('tab', { name: 'Workouts' }).click();
  await expect(button(page, 'Start Workout')).toBeVisible();
  const { plan, workout } = (await next())!;
  return { token, plan, workout: workout!, next, wait };
};

/** Opens the app anew once its answers are saved and old enough to be asked for again. */
const restart = async (page: Page) => {
  await page.clock.fastForward('01:00');
  await page.reload();
};

const planOf = async (token: string) => (await api<{ plan: Plan | null }>('/plans/current', { token })).plan;

const finishShortly = async (page: Page) => {
  await start(page);
  await logSets(page, 1);
  await button(page, 'Finish workout').first().click();
  await answer(page, 'Finish this workout now?', 'Finish workout');
  await button(page, 'Back to Workouts').click();
};

test('a programme is followed from its first workout to its last, summed up and removed', async ({
  page,
}) => {
  const { token, plan, next, wait } = await openTraining(page);
  const { programId, programName: name } = plan;
  await expect(page.getByText('Week 1 of 12 · 0 of 36 workouts done')).toBeVisible();
  await expectAccessible(page);
  await finishShortly(page);
  await expect(page.getByText('Week 1 of 12 · 1 of 36 workouts done')).toBeVisible();

  // Whatever was missed in between, the last workout of the last week ends the programme.
  await page.clock.setSystemTime(await wait(11 * WEEK));
  const progress = () => api<ProgramProgress>(`/programs/${programId}/progress`, { token });
  const left = async () => (await progress()).schedule!.filter(({ done }) => !done).length;
  while ((await left()) > 1) {
    const workout = (await next())!.workout!;
    const session = await api<{ id: string }>(`/workouts/${workout.id}/sessions`, { token, body: {} });
    await api(`/workout-sessions/${session.id}/complete`, { token, method: 'POST' });
  }
  await page.reload();
  await button(page, `Continue ${name}`).click();
  await expect(page.getByText('WEEK 12 OF 12', { exact: true })).toBeVisible();
  await expect(page.getByText('2/3 done')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Continue Program').click();
  await finishShortly(page);
  await expect(page.getByText('No workout planned today')).toBeVisible();

  await button(page, 'My Programs').click();
  const card = button(page, `${name}, completed, 11 percent`);
  await expect(card).toBeVisible();
  await expectAccessible(page);
  await card.click();
  await expect(page.getByText('4 finished · 2 sets logged')).toBeVisible();
  await expectAccessible(page);
  await page.goBack();
  await button(page, `Remove ${name} from your list`).click();
  await answer(page, `Remove ${name} from your list?`, 'Remove from list');
  await expect(page.getByText('No programs yet')).toBeVisible();
  const { items } = await api<{ items: MyProgramEntry[] }>('/programs/mine', { token });
  expect(items).toEqual([]);
});

test('a stopped plan stays stopped', async ({ page }) => {
  const { token, plan } = await openTraining(page);
  await button(page, `Continue ${plan.programName}`).click();
  await button(page, 'Stop program').click();
  const question = dialog(page, `Stop ${plan.programName}?`);
  await expect(question).toContainText('stopping it ends the plan');
  await expect.poll(() => keptOnPhone(page)).toContain('managedByCoach');
  await expectAccessible(page);
  // The signal goes as soon as the stop is answered.
  await page.route(/\/api\/(?!.*\/stop$)/, (request) => request.abort());
  await question.getByRole('button', { name: 'Stop program' }).click();
  await expect(page.getByText(`${plan.programName} stopped and your plan ended`)).toBeVisible();
  const expectNoPlan = async (visit: string) => {
    await expect(page.getByText('No workout planned today'), visit).toBeVisible();
    await expect(page.getByText('No active programs yet.', { exact: false }), visit).toBeVisible();
  };
  await expectNoPlan('at once');
  await page.clock.fastForward('00:02');
  await expect.poll(() => keptOnPhone(page)).not.toContain('managedByCoach');
  await restart(page);
  await expectNoPlan('opened anew without a network');
  await page.unrouteAll();
  await restart(page);
  await expectNoPlan('opened anew with one');
  expect(await planOf(token)).toBeNull();
  await button(page, 'Browse programs').click();
  await expect(button(page, /^Quvera Active 50\+, 12 weeks/)).toBeVisible();
  await expectAccessible(page);
});

test('after a stopped plan, another programme that the member trains by gives the next workout', async ({
  page,
}) => {
  const { token, plan, next } = await openTraining(page);
  await api(`/programs/${plan.programId}/stop`, { token, method: 'POST' });
  await restart(page);
  await button(page, 'Browse programs').click();
  await button(page, /^Quvera Active 50\+, 12 weeks/).click();
  await button(page, /Strong Legs/)
    .first()
    .click();
  await finishShortly(page);
  await page.getByRole('tab', { name: 'Today' }).first().click();
  const { workout } = (await next())!;
  await expect(page.getByRole('heading', { level: 2, name: workout!.name })).toBeVisible();
  await expect(button(page, 'Start Workout')).toBeVisible();
  // It is due on another day.
  await expect(page.getByText(/^(Mon|Tues|Wednes|Thurs|Fri|Satur|Sun)day$/)).toBeVisible();
  await expectAccessible(page);
});

test("only the coach ends a coach's plan; the programme they suggest takes its place", async ({ page }) => {
  const { token, plan, workout } = await openTraining(page);
  const suggested = 'prog-quvera-calm-mobile';
  const change = { workoutId: workout.id, planned: 'barbell-bench-press', note: 'Slowly.' };
  await api('/test-controls/coach', {
    token,
    body: { fullName: 'Neha Kulkarni', changes: [change], proposal: { programId: suggested } },
  });
  await restart(page);
  await expect(page.getByText('Your coach Neha Kulkarni manages your plan')).toBeVisible();
  await expect(button(page, `${workout.name}, changed by your coach. Open it`)).toBeVisible();
  await expectAccessible(page);

  const refusal = page.getByText('Neha Kulkarni set this plan, so ask them to change it.');
  await button(page, `Continue ${plan.programName}`).click();
  await expect(refusal).toBeVisible();
  await expect(button(page, 'Stop program')).toBeHidden();
  await expectAccessible(page);
  await page.goBack();
  await button(page, 'See all').click();
  await button(page, `Stop ${plan.programName}`).click();
  await expect(refusal.last()).toBeVisible();
  expect((await planOf(token))?.programId).toBe(plan.programId);

  await page.goBack();
  await button(page, 'Accept').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Accept' }).click();
  await expect(button(page, `Continue ${plan.programName}`)).toBeHidden();
  await expect(button(page, 'Continue Quvera Calm & Mobile')).toBeVisible();
});

test('whoever trains at home today finds other exercises at once', async ({ page }) => {
  const { workout } = await openTraining(page);
  const barbell = button(page, /Barbell/).first();
  const openPreview = async () => {
    await page.getByRole('tab', { name: 'Today' }).last().click();
    await button(page, `Open today's workout, ${workout.name}`).click();
    await expect(button(page, 'Start Workout')).toBeVisible();
  };
  await openPreview();
  await expect(barbell).toBeVisible();
  await page.goBack();
  await button(page, 'Home training').click();
  await expect(page.getByText('Plans use: Dumbbells, Resistance bands')).toBeVisible();
  await openPreview();
  await expect(barbell).toBeHidden();
});
