import assert from 'node:assert/strict';
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import type { Exercise } from '../../src/api/training/exercises';
import type { NextWorkout, Plan, PlanChangeProposal } from '../../src/api/training/plans';
import type { Program } from '../../src/api/training/programs';
import type { WorkoutSession } from '../../src/api/training/workoutSessions';
import type { WorkoutDetail } from '../../src/api/training/workouts';
import { type ErrorBody, startTestServer } from '../testServer';

const LIFTER = {
  gender: 'male',
  dateOfBirth: '1995-06-01',
  goals: ['Build Muscle'],
  trainingLevel: 'intermediate',
  trainingDaysPerWeek: 4,
  preferredTrainingDays: ['mon', 'tue', 'thu', 'fri'],
  equipmentContext: 'full_gym',
};
const HEAVY_LEGS = 'muscle-strength-lower-heavy';

const start = async () => {
  const server = startTestServer();
  const { accessToken: token, id, ask } = await server.signUp();
  return {
    ...server,
    ask,
    token,
    memberId: id,
    answer: (answers: object) => ask('PUT', '/users/me/onboarding', { ...LIFTER, ...answers }),
    generate: () => ask<Plan>('POST', '/plans/generate'),
    current: async () => (await ask<{ plan: Plan | null }>('GET', '/plans/current')).plan,
    workout: (workoutId: string) => ask<WorkoutDetail>('GET', `/workouts/${workoutId}`),
  };
};

test('a member without answers gets a reason instead of a plan, and retries it after answering', async () => {
  const { request, token, ask, answer, generate, current } = await start();
  assert.equal(await current(), null);
  const failed = await generate();
  assert.deepEqual([failed.status, failed.programId], ['failed', null]);
  assert.match(failed.failureReason!, /goals/);
  assert.deepEqual(await current(), failed);

  await answer({});
  const plan = await ask<Plan>('POST', `/plans/${failed.id}/retry`);
  assert.deepEqual(
    [plan.id, plan.status, plan.programName],
    [failed.id, 'generated', 'Quvera Muscle & Strength'],
  );
  assert.deepEqual(await ask('POST', `/plans/${failed.id}/retry`), plan);
  assert.deepEqual(await current(), plan);
  assert.equal((await request('POST', '/plans/unknown/retry', { token })).status, 404);
});

test('a new plan replaces the old one, but a failure leaves it', async () => {
  const { services, ask, answer, generate, current, memberId } = await start();
  await answer({});
  const first = await generate();
  await answer({ goals: ['Improve Endurance'] });
  const second = await generate();
  assert.notEqual(second.id, first.id);
  assert.equal((await current())?.programName, 'Quvera Endurance Builder');

  await ask('POST', '/test-controls/plan-failure', { fails: true });
  const failed = await generate();
  assert.equal((await ask<Plan>('POST', `/plans/${failed.id}/retry`)).status, 'failed');
  assert.deepEqual(await current(), second);
  await ask('POST', '/test-controls/plan-failure', { fails: false });
  assert.equal((await ask<Plan>('POST', `/plans/${failed.id}/retry`)).status, 'generated');
  assert.equal(services.db.plans.list({ memberId }).length, 1);
});

test('workouts follow the answers of the moment, under the ids of the catalogue', async () => {
  const { ask, answer, generate, current, workout } = await start();
  await answer({});
  await generate();
  const before = await workout(HEAVY_LEGS);
  await ask('PATCH', '/users/me/onboarding', {
    equipmentContext: 'home_dumbbells_bands',
    sessionLengthMinutes: 30,
  });
  const injured = { medicalConditions: [], injuries: ['Knees'], healthDataConsent: true };
  await ask('PUT', '/users/me/onboarding/health', injured);
  const after = await workout(HEAVY_LEGS);

  assert.equal(before.exercises.find(({ phase }) => phase === 'main')?.exercise.name, 'Barbell Back Squat');
  const squat = after.exercises.find(({ phase }) => phase === 'main')!;
  assert.deepEqual([squat.id, squat.exercise.name], [`${HEAVY_LEGS}.back-squat`, 'Straight Leg Raise']);
  const planned = before.exercises.map(({ id }) => id);
  assert.ok(after.exercises.every(({ id }) => planned.includes(id)));
  assert.ok(after.durationMinutes <= 30);
  assert.match((await current())!.rationale!, /load your knees.*dumbbells and bands.*30 minutes/);

  // What the consent no longer covers is neither used nor told.
  await ask('PATCH', '/users/me/consents', { type: 'health_data_processing', granted: false });
  assert.doesNotMatch((await current())!.rationale!, /knees/);
  assert.equal((await generate()).programName, 'Quvera Gentle Start');
});

test('nothing speaks for a plan that has become too hard, be it by a birthday', async () => {
  const { ask, answer, generate, current } = await start();
  await answer({ dateOfBirth: '1961-03-03' });
  assert.match((await generate()).rationale!, /^You want to build muscle/);
  await ask('POST', '/test-controls/clock', { minutes: 24 * 60 });
  assert.match((await current())!.rationale!, /^By your present answers, this plan isn't made for you/);
  await answer({});
  await generate();
  const ill = { medicalConditions: ['Hypertension'], injuries: [], healthDataConsent: true };
  await ask('PUT', '/users/me/onboarding/health', ill);
  assert.match((await current())!.rationale!, /^By your present answers, this plan isn't made for you/);
});

for (const trainingLevel of ['beginner', null]) {
  test(`a plan stays as hard as it began, whatever the member says of its workouts: ${trainingLevel}`, async () => {
    const { ask, answer, generate, workout } = await start();
    await answer({ trainingLevel, equipmentContext: 'home_bodyweight_only' });
    const { programId } = await generate();
    const { workouts } = await ask<Program>('GET', `/programs/${programId}`);
    const hardness = async () =>
      (await workout(workouts[0]!.id)).exercises.map(({ exercise }) => exercise.difficulty);
    const before = await hardness();
    await ask('PATCH', '/users/me/onboarding', { trainingLevel: 'advanced' });
    assert.deepEqual(await hardness(), before);
    await generate();
    assert.notDeepEqual(await hardness(), before);
  });
}

test('only the programme that a member follows moves on with the weeks, and begins anew after a long break', async () => {
  const { ask, answer, generate, workout } = await start();
  await answer({});
  await generate();
  const sets = async (workoutId: string) =>
    (await workout(workoutId)).exercises.find(({ phase }) => phase === 'main')!.targetSets;
  assert.deepEqual([await sets(HEAVY_LEGS), await sets('endurance-intervals')], [4, 5]);
  const pass = (weeks: number) => ask('POST', '/test-controls/clock', { minutes: weeks * 7 * 24 * 60 });
  for (let week = 1; week <= 6; week += 1) {
    const { id } = await ask<WorkoutSession>('POST', `/workouts/${HEAVY_LEGS}/sessions`);
    await ask('POST', `/workout-sessions/${id}/complete`);
    await pass(1);
  }
  assert.deepEqual([await sets(HEAVY_LEGS), await sets('endurance-intervals')], [5, 5]);
  await pass(4);
  assert.deepEqual([await sets(HEAVY_LEGS), await sets('endurance-intervals')], [4, 5]);
});

test('what comes next follows the completed workouts, on the day where the member is', async () => {
  const { ask, answer, generate } = await start();
  const next = async (offset = -330) => {
    const path = `/plans/current/next-workout?tzOffsetMinutes=${offset}`;
    return (await ask<{ nextWorkout: NextWorkout | null }>('GET', path)).nextWorkout;
  };
  assert.equal(await next(), null);
  await answer({});
  const { rationale } = await generate();
  const monday = (await next())!;
  assert.deepEqual([monday.week!.today, monday.plan.rationale], ['mon', rationale]);

  const { id } = await ask<{ id: string }>('POST', `/workouts/${monday.workout!.id}/sessions`);
  assert.deepEqual((await next())!.workout, monday.workout);
  await ask('POST', `/workout-sessions/${id}/complete`);
  const later = (await next())!;
  assert.equal(later.week!.todayDone, true);
  assert.notEqual(later.workout!.id, monday.workout!.id);
  // In Honolulu it is still Sunday, which the app of a member who travels says with its next request.
  assert.equal((await next(600))!.week!.today, 'sun');

  await ask('POST', '/test-controls/clock', { minutes: 7 * 24 * 60 });
  const nextMonday = (await next())!;
  assert.deepEqual([nextMonday.week!.weekNumber, nextMonday.week!.todayDone], [2, false]);
});

test('other training days hold from the next week of the plan on, unless a coach chose them', async () => {
  const { ask, answer, generate, current } = await start();
  await answer({});
  await generate();
  const days = async () => {
    const { nextWorkout } = await ask<{ nextWorkout: NextWorkout }>('GET', '/plans/current/next-workout');
    const planned = nextWorkout.week!.days.filter(({ kind }) => kind === 'workout');
    return planned.map(({ weekday }) => weekday).join(' ');
  };
  const trainOn = (...trainingDays: string[]) => ask('PATCH', '/users/me/workout-settings', { trainingDays });
  const passWeek = () => ask('POST', '/test-controls/clock', { minutes: 7 * 24 * 60 });
  await trainOn('wed');
  await trainOn('wed', 'sat');
  assert.equal(await days(), 'mon tue thu fri');
  assert.match(
    (await current())!.rationale!,
    /From week 2 on, your workouts are on Wednesday and Saturday\./,
  );
  await passWeek();
  assert.equal(await days(), 'wed sat');

  await trainOn('sat');
  await trainOn();
  await passWeek();
  assert.equal(await days(), 'mon tue thu sat', 'not the one workout a week of the last day');

  await trainOn('wed', 'sat');
  await passWeek();
  await ask('POST', '/test-controls/coach', { fullName: 'Ravi Rao' });
  await trainOn('sun');
  await passWeek();
  assert.equal(await days(), 'wed sat');
});

test("a coach's plan changes only through their proposal, which the member answers once", async () => {
  const { request, token, ask, answer, generate, current } = await start();
  await answer({});
  const own = await generate();
  const proposal = () =>
    request<{ proposal: PlanChangeProposal }>('GET', '/plans/change-proposal', { token });
  assert.equal((await proposal()).status, 404);
  const propose = async (note?: string) => {
    const programId = 'prog-quvera-strength-basics';
    await ask('POST', '/test-controls/coach', { fullName: 'Ravi Rao', proposal: { programId, note } });
    return (await proposal()).data.proposal;
  };
  const reply = async ({ id }: PlanChangeProposal, choice: string) =>
    (await request('POST', `/plans/change-proposals/${id}/${choice}`, { token })).status;

  const declined = await propose();
  const managed = { managedByCoach: true, coach: { fullName: 'Ravi Rao' } };
  assert.deepEqual(await current(), { ...own, ...managed });
  const refused = await request<ErrorBody>('POST', '/plans/generate', { token });
  assert.deepEqual([refused.status, refused.data.error.code], [409, 'coach_manages_plan']);
  assert.equal(await reply(declined, 'decline'), 204);
  assert.equal(await reply(declined, 'accept'), 404);
  assert.deepEqual(await current(), { ...own, ...managed });

  const session = await ask<{ id: string }>('POST', `/workouts/${HEAVY_LEGS}/sessions`);
  const accepted = await propose('Let us start with the basics.');
  assert.deepEqual(accepted, {
    id: accepted.id,
    coach: { fullName: 'Ravi Rao' },
    program: { id: 'prog-quvera-strength-basics', name: 'Quvera Strength Basics' },
    note: 'Let us start with the basics.',
    currentProgram: { name: 'Quvera Muscle & Strength' },
  });
  assert.equal(await reply(accepted, 'accept'), 204);
  assert.equal((await proposal()).status, 404);
  const plan = (await current())!;
  assert.deepEqual([plan.programName, plan.managedByCoach], ['Quvera Strength Basics', true]);
  assert.match(plan.rationale!, /^Ravi Rao chose .* Let us start with the basics\./);
  assert.deepEqual(await ask('GET', `/workout-sessions/${session.id}`), session);
});

test('the catalogue says the same about a workout wherever it shows it', async () => {
  const { ask, workout } = await start();
  const { items } = await ask<{ items: Program[] }>('GET', '/programs');
  for (const program of items) {
    assert.deepEqual(await ask('GET', `/programs/${program.id}`), program);
    const { origin, pathname } = new URL(program.imageUrl!);
    assert.equal(origin, 'https://quvera.example');
    assert.ok(existsSync(join(__dirname, '../../public', pathname)), pathname);
    for (const { id, name, durationMinutes } of program.workouts) {
      const detail = await workout(id);
      assert.deepEqual([detail.name, detail.durationMinutes], [name, durationMinutes]);
    }
    for (const { kind, name, workoutOrder } of program.schedule ?? []) {
      assert.equal(kind === 'workout' ? program.workouts[workoutOrder!]?.name : '', name);
    }
  }
  const squat = await ask<Exercise>('GET', '/exercises/goblet-squat');
  assert.ok(squat.alternatives!.length > 5);
  assert.ok(squat.alternatives!.every(({ muscleGroup, id }) => muscleGroup === 'Quads' && id !== squat.id));
  assert.ok(squat.alternatives!.some(({ strains }) => strains?.includes('Knees')));
});

test('a plan that was never made comes when it is next asked for', async () => {
  const { ask, answer, generate, current } = await start();
  const fail = (fails: boolean) => ask('POST', '/test-controls/plan-failure', { fails });
  await answer({});
  await fail(true);
  const failed = await generate();
  assert.deepEqual([(await current())!.status, (await current())!.id], ['failed', failed.id]);
  await fail(false);
  const { nextWorkout } = await ask<{ nextWorkout: NextWorkout }>('GET', '/plans/current/next-workout');
  assert.ok(nextWorkout.workout);
  assert.equal((await current())!.id, failed.id);

  const coached = await start();
  await coached.ask('POST', '/test-controls/coach', { fullName: 'Ravi Rao' });
  await coached.answer({});
  assert.equal(await coached.current(), null);
});

test('the first offset that a phone sends says on which day the plan began', async () => {
  const { ask, answer, generate } = await start();
  const next = async (offset: number) => {
    const path = `/plans/current/next-workout?tzOffsetMinutes=${offset}`;
    return (await ask<{ nextWorkout: NextWorkout }>('GET', path)).nextWorkout;
  };
  await answer({});
  await generate();
  // Monday morning in India is Sunday evening in New York.
  const sunday = await next(300);
  const { id } = await ask<{ id: string }>('POST', `/workouts/${sunday.workout!.id}/sessions`);
  await ask('POST', `/workout-sessions/${id}/complete`);
  const { days } = (await next(300)).week!;
  assert.deepEqual([days[0]!.weekday, days.filter(({ done }) => done).length], ['sun', 1]);
  assert.equal((await next(-330)).week!.days[0]!.weekday, 'sun', 'a journey moves no week');
});

test('what a coach changes shows alike in preview, programme, plan and session', async () => {
  const { ask, answer, generate, current, workout } = await start();
  await answer({});
  await generate();
  const change = {
    workoutId: HEAVY_LEGS,
    planned: 'leg-press',
    exerciseId: 'leg-extension',
    targetWeightKg: 40,
  };
  await ask('POST', '/test-controls/coach', { fullName: 'Ravi Rao', changes: [change] });

  const isCoachs = ({ setByCoach }: { setByCoach?: boolean | null }) => setByCoach;
  const [planned] = (await workout(HEAVY_LEGS)).exercises.filter(isCoachs);
  const session = await ask<WorkoutSession>('POST', `/workouts/${HEAVY_LEGS}/sessions`);
  const [started] = session.exercises!.filter(isCoachs);
  assert.deepEqual([planned!.exercise.id, planned!.targetWeightKg], ['leg-extension', 40]);
  assert.deepEqual([started!.exerciseId, started!.targetWeightKg], ['leg-extension', 40]);
  const row = `/workout-sessions/${session.id}/exercises/${started!.id}`;
  const swap = async (exerciseId: string) =>
    (await ask<WorkoutSession>('PATCH', row, { exerciseId })).exercises!;
  assert.ok(!(await swap('leg-press')).some(isCoachs));
  assert.deepEqual(await swap('leg-extension'), session.exercises, 'back as the coach wants it');
  assert.deepEqual(
    (await current())!.coachChangedWorkouts!.map(({ id }) => id),
    [HEAVY_LEGS],
  );
  const { workouts } = await ask<Program>('GET', '/programs/prog-quvera-muscle-strength');
  assert.deepEqual(
    workouts.filter(({ changedByCoach }) => changedByCoach).map(({ id }) => id),
    [HEAVY_LEGS],
  );
});
