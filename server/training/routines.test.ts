import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Routine } from '../../src/api/training/routines';
import type { WorkoutSession } from '../../src/api/training/workoutSessions';
import type { WorkoutDetail } from '../../src/api/training/workouts';
import { startTestServer } from '../testServer';

type Started = { workoutId: string; sessionId: string };

const pick = (exerciseId: string, targetSets = 3, targetReps = 10) => ({
  exerciseId,
  targetSets,
  targetReps,
});

const start = async () => {
  const server = startTestServer();
  const { send: request, ask } = await server.signUp();
  return {
    request,
    ask,
    pass: (minutes: number) => ask('POST', '/test-controls/clock', { minutes }),
    create: (...exercises: object[]) => ask<Routine>('POST', '/routines', { name: ' Push day ', exercises }),
    begin: (id: string) => ask<Started>('POST', `/routines/${id}/start`),
    session: (id: string) => ask<WorkoutSession>('GET', `/workout-sessions/${id}`),
  };
};

test('a routine keeps what the member chose, and its workout is exactly that', async () => {
  const { create, ask } = await start();
  await ask('PUT', '/users/me/onboarding', { goals: ['Stay Active'], equipmentContext: 'none_travel' });
  const created = await create(
    { ...pick('deadlift', 20, 3), restSeconds: 0 },
    pick('plank', 2, 10),
    pick('deadlift', 2, 8),
    pick('brisk-walk', 1, 90),
  );
  assert.deepEqual(
    created.exercises.map(({ exerciseName, order, restSeconds }) => [exerciseName, order, restSeconds]),
    [
      ['Barbell Deadlift', 1, 0],
      ['Forearm Plank', 2, null],
      ['Barbell Deadlift', 3, null],
      ['Brisk Walk', 4, null],
    ],
  );
  assert.equal(created.name, 'Push day');

  const { program, exercises } = await ask<WorkoutDetail>('GET', `/workouts/${created.id}`);
  assert.equal(program, null);
  assert.deepEqual(
    exercises.map((row) => [
      row.exercise.id,
      row.targetSets,
      row.targetSeconds ?? row.targetReps,
      row.restSeconds,
    ]),
    [
      ['deadlift', 20, 3, 0],
      ['plank', 2, 30, 60],
      ['deadlift', 2, 8, 60],
      ['brisk-walk', 1, 90, 60],
    ],
  );
});

test('of an exercise that a routine has twice, each place has sets of its own', async () => {
  const { create, begin, session, request } = await start();
  const { sessionId } = await begin(
    (await create(pick('goblet-squat'), pick('plank'), pick('goblet-squat', 2, 15))).id,
  );
  const { exercises } = await session(sessionId);
  const [first, , second] = exercises!;
  const log = (workoutExerciseId?: string | null) =>
    request('POST', `/workout-sessions/${sessionId}/sets`, {
      exerciseId: 'goblet-squat',
      setNumber: 1,
      reps: 8,
      ...(workoutExerciseId && { workoutExerciseId }),
    });
  const remove = async (row = first) =>
    (await request('DELETE', `/workout-sessions/${sessionId}/exercises/${row!.id}`)).status;
  await log(second!.workoutExerciseId);
  assert.equal(await remove(second), 409);
  assert.equal(await remove(first), 200);
  await log();
  assert.deepEqual(
    (await session(sessionId)).setLogs.map((set) => set.workoutExerciseId),
    [second!.workoutExerciseId, undefined],
  );
});

test('a change names what it replaces, and impossible ones are refused', async () => {
  const { create, ask, request } = await start();
  const { id, exercises } = await create(pick('push-up'));
  const path = `/routines/${id}`;
  const changed = await ask<Routine>('PATCH', path, { notes: 'Slowly' });
  assert.deepEqual([changed.notes, changed.exercises], ['Slowly', exercises]);
  assert.equal((await ask<Routine>('PATCH', path, { notes: null, exercises: [] })).notes, null);
  assert.equal((await request('POST', `${path}/start`)).status, 422);
  const refused = [
    { name: '  ' },
    { name: 'a'.repeat(101) },
    { notes: 'a'.repeat(501) },
    { exercises: [pick('unknown')] },
    { exercises: [pick('push-up', 21)] },
    { exercises: [pick('push-up', 3, 0)] },
    { exercises: [{ ...pick('push-up'), restSeconds: 601 }] },
    { exercises: Array.from({ length: 101 }, () => pick('push-up')) },
  ];
  for (const change of refused) {
    assert.equal((await request('PATCH', path, change)).status, 422, JSON.stringify(change));
  }
});

test('starting goes on with the running session, with the new list while nothing was logged', async () => {
  const { create, ask, begin, session, pass } = await start();
  const { id } = await create(pick('push-up'));
  const first = await begin(id);
  assert.deepEqual(await begin(id), first);
  const exercisesOf = async () =>
    (await session(first.sessionId)).exercises!.map(({ exerciseId }) => exerciseId);

  await pass(5);
  await ask('PATCH', `/routines/${id}`, { exercises: [pick('plank')] });
  await pass(5);
  assert.deepEqual(await begin(id), first);
  assert.deepEqual(await exercisesOf(), ['plank']);
  await ask('POST', `/workout-sessions/${first.sessionId}/exercises`, { exerciseId: 'deadlift' });
  await begin(id);
  assert.deepEqual(await exercisesOf(), ['plank', 'deadlift'], 'changes of the session itself stay');

  await ask('POST', `/workout-sessions/${first.sessionId}/sets`, {
    exerciseId: 'plank',
    setNumber: 1,
    reps: 1,
  });
  await ask('PATCH', `/routines/${id}`, { exercises: [pick('push-up')] });
  await pass(5);
  assert.deepEqual(await begin(id), first);
  assert.deepEqual(await exercisesOf(), ['plank', 'deadlift']);
});

test('a deleted routine is gone from the list, but sessions still find its workout', async () => {
  const { create, ask, request, begin } = await start();
  const [trained, untouched] = [await create(pick('push-up')), await create(pick('plank'))];
  await begin(trained.id);
  for (const { id } of [trained, untouched]) {
    assert.equal((await request('DELETE', `/routines/${id}`)).status, 204);
    assert.equal((await request('GET', `/routines/${id}`)).status, 404);
    assert.equal((await request('POST', `/routines/${id}/start`)).status, 404);
  }
  assert.deepEqual(await ask('GET', '/routines'), { items: [] });
  assert.equal((await request('GET', `/workouts/${trained.id}`)).status, 200);
  assert.equal((await request('GET', `/workouts/${untouched.id}`)).status, 404);
});
