import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { TrainingAnalytics } from '../../src/api/training/analytics';
import type { NextWorkout, Plan } from '../../src/api/training/plans';
import type { MyProgramEntry, ProgramProgress } from '../../src/api/training/programs';
import type { Recommendation } from '../../src/api/training/recommendations';
import type { Routine } from '../../src/api/training/routines';
import { type ErrorBody, startTestServer } from '../testServer';

const DAY = 24 * 60;
const FAT_LOSS = 'prog-quvera-fat-loss-reset';
const ENDURANCE = 'prog-quvera-endurance';
const CALM = 'prog-quvera-calm-mobile';
const CALM_SESSIONS = ['morning', 'hips', 'desk-relief', 'evening', 'flow', 'balance'];

const start = async () => {
  const server = startTestServer();
  const { accessToken: token, id: memberId, ask } = await server.signUp();
  const progress = (programId: string) => ask<ProgramProgress>('GET', `/programs/${programId}/progress`);
  const next = async () =>
    (await ask<{ nextWorkout: NextWorkout | null }>('GET', '/plans/current/next-workout')).nextWorkout;
  const train = async (workoutId: string) => {
    const { id } = await ask<{ id: string }>('POST', `/workouts/${workoutId}/sessions`);
    await ask('POST', `/workout-sessions/${id}/sets`, { exerciseId: 'push-up', setNumber: 1, reps: 8 });
    await ask('POST', `/workout-sessions/${id}/complete`);
  };
  const pass = (days: number) => ask('POST', '/test-controls/clock', { minutes: days * DAY });
  return {
    services: server.services,
    memberId,
    ask,
    next,
    train,
    pass,
    /** Of the twelve weeks of the plan, only the last one is trained. */
    finish: async () => {
      await pass(11 * 7);
      for (let plan = await next(); plan?.workout; plan = await next()) await train(plan.workout.id);
      await pass(1 / 24);
    },
    progress,
    request: (method: string, path: string) => server.request<ErrorBody>(method, path, { token }),
    join: async () => {
      await ask('PUT', '/users/me/onboarding', {
        goals: ['Lose Weight'],
        trainingLevel: 'beginner',
        trainingDaysPerWeek: 3,
        preferredTrainingDays: ['mon', 'wed', 'fri'],
        equipmentContext: 'full_gym',
      });
      return ask<Plan>('POST', '/plans/generate');
    },
    /** Name, status and workouts done, in the order of the list. */
    mine: async () =>
      (await ask<{ items: MyProgramEntry[] }>('GET', '/programs/mine')).items.map(
        ({ program, status, completedWorkouts }) => `${program.id} ${status} ${completedWorkouts}`,
      ),
  };
};

test('the analytics count the same week as the plan, which may begin on any day, as long as it is used', async () => {
  const { services, memberId, ask, join, next, train, pass, progress } = await start();
  const consistency = async () =>
    (await ask<TrainingAnalytics>('GET', '/training/analytics?range=1w')).consistency;
  await pass(3); // Thursday
  const { programId } = await join();
  const exercises = [{ exerciseId: 'push-up', targetSets: 3, targetReps: 8 }];
  const own = (await ask<Routine>('POST', '/routines', { name: 'Mine', exercises })).id;
  await train(own);
  assert.equal((await consistency()).completedThisWeek, 1, 'none of the plan was done yet');
  await pass(1);
  await train((await next())!.workout!.id);
  await pass(3); // Monday: a new week by the calendar only
  assert.deepEqual(await consistency(), { percent: 33, completedThisWeek: 1, plannedPerWeek: 3 });
  assert.equal((await progress(programId!)).completedSessionsThisWeek, 1);
  await pass(3);
  assert.equal((await consistency()).completedThisWeek, 0);

  // By a routine of their own, and without chosen days.
  services.db.trainingPreferences.update({ memberId }, { trainingDays: [] });
  await pass(14);
  await train(own);
  assert.deepEqual(await consistency(), { percent: 33, completedThisWeek: 1, plannedPerWeek: 3 });
});

test('a programme joins the list by a plan or a workout, and one rule counts what is done', async () => {
  const { join, ask, next, train, mine, progress, pass } = await start();
  const { programId } = await join();
  assert.equal(programId, FAT_LOSS);
  await train('calm-mobile-hips');
  await train('calm-mobile-hips');
  assert.deepEqual(await mine(), [`${FAT_LOSS} active 0`, `${CALM} active 1`]);

  await pass(7);
  const { workout, week } = (await next())!;
  await train(workout!.id);
  await train(workout!.id);
  await ask('POST', '/meal-logs', { mealType: 'snack', name: 'Banana', calories: 105 });
  const first = await progress(FAT_LOSS);
  assert.equal(first.nutritionLoggedDays, null, 'no day of this week has passed');
  await pass(2);
  const shown = await progress(FAT_LOSS);
  assert.deepEqual(shown, {
    program: { name: 'Quvera Fat Loss Reset', durationWeeks: 12 },
    status: 'active',
    weekNumber: 2,
    startedAt: '2026-03-01T18:30:00.000Z',
    totalWorkouts: 36,
    completedWorkouts: 1,
    plannedPerWeek: 3,
    completedSessionsThisWeek: 1,
    nutritionLoggedDays: { logged: 1, elapsed: 2 },
    schedule: week!.days
      .filter(({ kind }) => kind === 'workout')
      .map(({ workoutId, name, weekday }) => ({
        workoutId,
        name,
        day: weekday,
        done: workoutId === workout!.id,
      })),
  });
});

test('a workout discarded without a set leaves no programme behind, unless another one of it was begun', async () => {
  const { join, ask, mine } = await start();
  await join();
  const begin = async (name: string) =>
    (await ask<{ id: string }>('POST', `/workouts/calm-mobile-${name}/sessions`)).id;
  const discard = (id: string) => ask('POST', `/workout-sessions/${id}/abandon`);
  const followed = [`${FAT_LOSS} active 0`, `${CALM} active 0`];

  const hips = await begin('hips');
  const flow = await begin('flow');
  await discard(hips);
  assert.deepEqual(await mine(), followed);
  await discard(flow);
  assert.deepEqual(await mine(), followed.slice(0, 1));

  // The answer was lost, and the member went on.
  await ask('POST', `/workout-sessions/${flow}/complete`);
  assert.deepEqual(await mine(), [followed[0], `${CALM} active 1`]);
  await discard(await begin('balance'));
  assert.deepEqual(await mine(), [followed[0], `${CALM} active 1`]);
});

test('a finished programme says what it came to, until it is removed', async () => {
  const { join, ask, train, mine, progress, pass, request, services, memberId } = await start();
  await join();
  const weigh = (weightKg: number) => ask('POST', '/measurements', { weightKg });
  await weigh(80);
  await train(`calm-mobile-${CALM_SESSIONS[0]}`);
  assert.equal((await progress(CALM)).weight, undefined);
  for (const name of CALM_SESSIONS.slice(1)) {
    await pass(3);
    await train(`calm-mobile-${name}`);
  }
  assert.equal((await progress(CALM)).weight, null, 'one measurement is no change');
  await weigh(78.5);
  await pass(5);
  await weigh(70);
  await train('calm-mobile-flow');

  const { status, weight, bodyFat, adherencePercent, totalSetsLogged, nextProgram } = await progress(CALM);
  assert.deepEqual(
    { status, weight, bodyFat, adherencePercent, totalSetsLogged, next: nextProgram!.id },
    {
      status: 'completed',
      weight: { startKg: 80, currentKg: 78.5 },
      bodyFat: null,
      adherencePercent: 100,
      totalSetsLogged: 6,
      next: FAT_LOSS,
    },
  );
  await ask('PATCH', '/users/me/onboarding', { heightCm: 198 });
  assert.equal((await progress(CALM)).weight, null, 'who weighs too little is praised for no loss');
  services.db.measurements.update({ memberId, weightKg: 80 }, { weightKg: 77 });
  assert.deepEqual((await progress(CALM)).weight, { startKg: 77, currentKg: 78.5 }, 'but may see a gain');
  await join();
  assert.deepEqual(await mine(), [`${FAT_LOSS} active 0`, `${CALM} completed 6`]);
  assert.deepEqual(await ask('POST', `/programs/${CALM}/stop`), { planEnded: false });
  assert.deepEqual(await mine(), [`${FAT_LOSS} active 0`]);
  assert.equal((await request('GET', `/programs/${CALM}/progress`)).status, 404);
  await train('calm-mobile-flow');
  assert.deepEqual(await mine(), [`${FAT_LOSS} active 0`, `${CALM} active 1`], 'it begins anew');
});

test('whoever stops a programme for another one and comes back within two weeks goes on where they were', async () => {
  const { join, ask, next, train, pass } = await start();
  const stop = (programId: string) => ask('POST', `/programs/${programId}/stop`);
  await join();
  for (let done = 0; done < 3; done++) await train((await next())!.workout!.id);
  await pass(7);
  const { workout, week } = (await next())!;
  await stop(FAT_LOSS);
  await train('calm-mobile-hips');
  await pass(2);
  await stop(CALM);
  await train(workout!.id);
  const after = (await next())!;
  assert.deepEqual([after.plan.programId, after.week?.weekNumber], [FAT_LOSS, week!.weekNumber]);
});

test('a stopped programme stays off the list when a workout of it is only opened, discarded or not', async () => {
  const { join, ask, train, mine, pass } = await start();
  await join();
  await train('calm-mobile-hips');
  await pass(1);
  await ask('POST', `/programs/${CALM}/stop`);
  const open = () => ask<{ id: string }>('POST', '/workouts/calm-mobile-flow/sessions');
  await ask('POST', `/workout-sessions/${(await open()).id}/abandon`);
  assert.deepEqual(await mine(), [`${FAT_LOSS} active 0`]);
  await open();
  await pass(2);
  assert.deepEqual(await mine(), [`${FAT_LOSS} active 0`]);

  await train('calm-mobile-flow');
  await ask('POST', `/workout-sessions/${(await open()).id}/abandon`);
  assert.deepEqual(await mine(), [`${FAT_LOSS} active 0`, `${CALM} active 2`]);
});

test('a plan without days of its own goes on when the member changes all of theirs, one after the other', async () => {
  const { ask, next, train, pass, progress } = await start();
  await ask('PUT', '/users/me/onboarding', {
    goals: ['Increase Flexibility'],
    trainingDaysPerWeek: 3,
    preferredTrainingDays: ['mon', 'wed', 'fri'],
  });
  assert.equal((await ask<Plan>('POST', '/plans/generate')).programId, CALM);
  for (const _week of [1, 2]) {
    for (let done = 0; done < 3; done++) await train((await next())!.workout!.id);
    await pass(7);
  }
  const before = await progress(CALM);
  const chosen = (trainingDays: string[]) => ask('PATCH', '/users/me/workout-settings', { trainingDays });
  await chosen([]);
  assert.deepEqual(await progress(CALM), before);
  await chosen(['tue', 'thu', 'sat']);
  await pass(7);
  const { status, schedule } = await progress(CALM);
  assert.deepEqual([status, schedule!.map(({ day }) => day).join()], ['active', 'tue,thu,sat']);
});

test('a programme with missed workouts is complete at the end of its last week, as the plan says', async () => {
  const { ask, join, next, train, mine, progress, pass } = await start();
  const arrive = (offset: number) => ask('GET', `/plans/current/next-workout?tzOffsetMinutes=${offset}`);
  await join();
  await arrive(-330);
  await pass(11 * 7);
  for (let workout = (await next())!.workout; workout; workout = (await next())!.workout) {
    assert.deepEqual([(await next())!.programComplete, (await progress(FAT_LOSS)).status], [false, 'active']);
    await train(workout.id);
  }
  assert.equal((await next())!.programComplete, true);
  // In New York, this morning was still yesterday, in the week before.
  await arrive(300);
  assert.deepEqual(await mine(), [`${FAT_LOSS} completed 3`]);
  assert.equal((await progress(FAT_LOSS)).adherencePercent, 8);

  await ask('PATCH', '/users/me/onboarding', { goals: ['Improve Endurance'] });
  const { programId } = await ask<Plan>('POST', '/plans/generate');
  assert.deepEqual(await mine(), [`${programId} active 0`, `${FAT_LOSS} completed 3`]);
});

test('a finished plan gives way to the second workout of what follows, on the days of the member', async () => {
  const { join, ask, next, train, pass, mine, finish } = await start();
  await join();
  await finish();
  const suggested = async () =>
    (await ask<{ recommendation: Recommendation | null }>('GET', '/recommendations/current')).recommendation
      ?.id;
  const { id } = await ask<Recommendation>('POST', '/recommendations/generate');
  await pass(1);
  await train('endurance-intervals');
  assert.deepEqual([(await next())!.plan.programId, await suggested()], [FAT_LOSS, id], 'one is no answer');
  await pass(1);
  await train('endurance-strong-legs');
  const { plan, week, workout } = (await next())!;
  assert.deepEqual([plan.programId, await suggested()], [ENDURANCE, undefined]);
  const days = week!.days.filter(({ kind }) => kind === 'workout');
  assert.equal(days.map(({ weekday, done }) => `${weekday} ${done}`).join(), 'wed true,fri false,mon true');
  assert.equal(workout!.id, 'endurance-long-easy');
  assert.deepEqual(await mine(), [`${ENDURANCE} active 2`, `${FAT_LOSS} completed 3`]);
});

test('an old programme that follows a finished plan is not over with the workout that made it the plan', async () => {
  const { join, ask, next, train, mine, finish } = await start();
  await join();
  for (const name of ['intervals', 'strong-legs']) await train(`endurance-${name}`);
  await finish();
  // On two days a week, its last week would have just the two that are done now.
  await ask('PATCH', '/users/me/onboarding', {
    trainingDaysPerWeek: 2,
    preferredTrainingDays: ['mon', 'thu'],
  });
  for (const name of ['strong-legs', 'long-easy']) await train(`endurance-${name}`);
  const { plan, programComplete, workout } = (await next())!;
  assert.deepEqual([plan.programId, programComplete], [ENDURANCE, false]);
  assert.equal(workout!.id, 'endurance-intervals');
  assert.deepEqual(await mine(), [`${ENDURANCE} active 4`, `${FAT_LOSS} completed 3`]);
});

test('a finished plan that is trained by again begins anew, without what was done before', async () => {
  const { join, ask, next, train, mine, finish, progress } = await start();
  await join();
  await finish();
  await train('fat-loss-reset-full-body-one');
  assert.equal((await next())!.programComplete, true);
  await train('fat-loss-reset-brisk-walk');
  assert.deepEqual(await mine(), [`${FAT_LOSS} active 2`]);
  assert.deepEqual([(await next())!.programComplete, (await progress(FAT_LOSS)).weekNumber], [false, 1]);

  await ask('POST', `/programs/${FAT_LOSS}/stop`);
  await train('fat-loss-reset-full-body-two');
  assert.deepEqual(
    await mine(),
    [`${FAT_LOSS} active 3`],
    'the first workout is enough, and the day still counts',
  );
});

test('what was only looked into leaves the list after a day, and one workout of long ago begins nothing', async () => {
  const { join, ask, train, mine, pass, progress } = await start();
  await join();
  const begin = () => ask<{ id: string }>('POST', '/workouts/endurance-intervals/sessions');
  const { id } = await begin();
  assert.deepEqual(await mine(), [`${FAT_LOSS} active 0`, `${ENDURANCE} active 0`]);
  await pass(2);
  assert.deepEqual(await mine(), [`${FAT_LOSS} active 0`]);
  await ask('POST', `/workout-sessions/${id}/complete`);
  assert.deepEqual(await mine(), [`${FAT_LOSS} active 0`, `${ENDURANCE} active 1`]);

  await pass(30);
  assert.equal((await progress(ENDURANCE)).weekNumber, 5);
  await train('endurance-strong-legs');
  const { weekNumber, completedWorkouts } = await progress(ENDURANCE);
  assert.deepEqual([weekNumber, completedWorkouts], [1, 1]);
});

test('who trains by another programme once their plan is over has their next workout from it', async () => {
  const { join, ask, next, train, pass, mine } = await start();
  const planned = async () => (await next())?.plan.programId ?? null;
  const calm = (name: string) => `calm-mobile-${name}`;
  await join();
  await train(calm('morning'));
  assert.equal(await planned(), FAT_LOSS, 'a running plan stays');
  await ask('POST', `/programs/${FAT_LOSS}/stop`);
  assert.equal(await planned(), null);
  await train(calm('hips'));
  assert.deepEqual([await planned(), (await next())!.workout!.id], [CALM, calm('desk-relief')]);
  assert.match((await ask<{ plan: Plan }>('GET', '/plans/current')).plan.rationale!, /^You chose this/);

  for (const name of CALM_SESSIONS.slice(2)) await train(calm(name));
  assert.equal((await next())!.programComplete, true);
  await pass(1);
  await ask('POST', '/test-controls/coach', { fullName: 'Ravi Rao' });
  await train('active-50-balance');
  assert.equal(await planned(), CALM, 'a coach decides what comes next');
  assert.equal((await mine()).length, 2);
});

test("stopping ends the plan that follows the programme, once and for good, but not a coach's", async () => {
  const { join, ask, next, mine, train, request } = await start();
  await join();
  await train('calm-mobile-hips');
  await ask('POST', '/test-controls/coach', { fullName: 'Ravi Rao' });
  const refused = await request('POST', `/programs/${FAT_LOSS}/stop`);
  assert.deepEqual([refused.status, refused.data.error.code], [409, 'coach_manages_plan']);
  assert.deepEqual(await ask('POST', `/programs/${CALM}/stop`), { planEnded: false });
  assert.deepEqual(await mine(), [`${FAT_LOSS} active 0`]);

  const own = await start();
  await own.join();
  assert.deepEqual(await own.ask('POST', `/programs/${FAT_LOSS}/stop`), { planEnded: true });
  assert.deepEqual(await own.ask('POST', `/programs/${FAT_LOSS}/stop`), { planEnded: false });
  assert.equal(await own.next(), null);
  assert.deepEqual(await own.ask('GET', '/plans/current'), { plan: null });
  assert.ok(await next());
  assert.equal((await own.request('POST', '/programs/unknown/stop')).status, 404);
});
