import assert from 'node:assert/strict';
import { test } from 'node:test';
import { gunzipSync } from 'node:zlib';
import type { SetLog, WorkoutSession } from '../../../src/api/workoutSessions';
import { startTestServer } from '../../frame/testServer';
import { keepHistories } from './keepHistories';
import { packedHistory } from './packedHistory';

test('a history is put together once, and anew after every change', async () => {
  const { services, signUp, request, pass } = startTestServer();
  const { accessToken: token, id: memberId } = await signUp();
  const other = await signUp();
  const ask = async <Data = void>(method: string, path: string, body?: object) =>
    (await request<Data>(method, path, { token, body })).data;
  const historyOf = keepHistories(services.db, 0);

  const empty = historyOf(memberId);
  const { id } = await ask<WorkoutSession>('POST', '/workouts/active-50-balance/sessions');
  const session = `/workout-sessions/${id}`;
  const set = { exerciseId: 'barbell-bench-press', setNumber: 1, reps: 8 };
  services.db.workoutExercises.remove({ memberId, sessionId: id });
  const { id: setId } = await ask<SetLog>('POST', `${session}/sets`, set);
  const changes: [string, string, object?][] = [
    ['POST', `${session}/sets`, { ...set, setNumber: 2 }],
    ['PATCH', `${session}/sets/${setId}`, { weightKg: 20 }],
    ['PATCH', `${session}/progress`, { currentExerciseIndex: 1 }],
    ['POST', `${session}/complete`],
    ['PATCH', `${session}/feel`, { feel: 'hard' }],
    ['DELETE', `${session}/sets/${setId}`],
    ['POST', '/workouts/active-50-balance/sessions'],
  ];
  let before = historyOf(memberId);
  assert.notDeepEqual(before, empty);
  for (const [method, path, body] of changes) {
    pass(1);
    await ask(method, path, body);
    const after = historyOf(memberId);
    assert.notDeepEqual(after, before, `${method} ${path}`);
    assert.deepEqual(after, packedHistory(services.db, memberId).history);
    assert.equal(historyOf(memberId), after);
    before = after;
  }
  assert.deepEqual(historyOf(other.id), empty);
});

test('a long history that nobody has packed yet is packed bit by bit', async () => {
  const { services, signUp, now } = startTestServer();
  const { id: memberId } = await signUp();
  const { db } = services;
  const at = now().toISOString();
  const session = { memberId, workoutId: 'w', workoutName: 'Legs', status: 'completed' as const };
  const set = { memberId, exerciseId: 'e', setNumber: 1, reps: 8, loggedAt: at };
  for (let number = 0; number < 250; number += 1) {
    const id = `${number}`;
    db.workoutSessions.insert({
      ...session,
      id,
      startedAt: at,
      startedOn: '2026-03-02',
      currentExerciseIndex: 0,
    });
    db.workoutSets.insert({ ...set, id, sessionId: id, isWarmup: false, isDropSet: false, isFailure: false });
  }
  const historyOf = keepHistories(db, 0);
  const [first, second, third] = [historyOf(memberId), historyOf(memberId), historyOf(memberId)];
  assert.equal(JSON.parse(gunzipSync(first).toString()).items.length, 250);
  assert.deepEqual(gunzipSync(second), gunzipSync(first));
  assert.ok(second.length < first.length);
  assert.equal(third, second);
});
