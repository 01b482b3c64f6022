import assert from 'node:assert/strict';
import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { after, test } from 'node:test';
import { gunzipSync } from 'node:zlib';
import { serve } from '@hono/node-server';
import type {
  SessionExercise,
  SessionSummary,
  SetLog,
  WorkoutSession,
} from '../../src/api/training/workoutSessions';
import { type ErrorBody, startTestServer } from '../testServer';

const ARMS_IN_TURN = 'muscle-strength-upper-heavy';
const BENCH = { exerciseId: 'barbell-bench-press', setNumber: 1, reps: 8, weightKg: 60 };
const DAY = 24 * 60;

const start = async () => {
  const server = startTestServer();
  const { accessToken: token, id: memberId, send: ask } = await server.signUp();
  const begin = async (workoutId = ARMS_IN_TURN) =>
    (await ask<WorkoutSession>('POST', `/workouts/${workoutId}/sessions`)).data;
  return {
    ...server,
    token,
    memberId,
    begin,
    ask,
    pass: (minutes: number) => ask('POST', '/test-controls/clock', { minutes }),
    statusOf: async (method: string, path: string, body?: object) => (await ask(method, path, body)).status,
    log: async (sessionId: string, set: object) =>
      (await ask<SetLog>('POST', `/workout-sessions/${sessionId}/sets`, { ...BENCH, ...set })).data,
    finish: (sessionId: string) => ask('POST', `/workout-sessions/${sessionId}/complete`),
    summary: async (sessionId: string) =>
      (await ask<SessionSummary>('GET', `/workout-sessions/${sessionId}/summary`)).data,
    session: async (sessionId: string) =>
      (await ask<WorkoutSession>('GET', `/workout-sessions/${sessionId}`)).data,
  };
};

test('starting a workout again goes on with it, until the day or the workout is over', async () => {
  const { begin, finish, pass, statusOf } = await start();
  const first = await begin();
  await pass(DAY / 2); // 21:30 in India
  assert.deepEqual(await begin(), first);
  assert.notEqual((await begin('active-50-balance')).id, first.id);
  await pass(2 * 60);
  const evening = await begin('active-50-balance');
  await pass(2 * 60); // 1:30
  const second = await begin();
  assert.notEqual(second.id, first.id);
  assert.equal((await begin('active-50-balance')).id, evening.id, 'it runs past midnight');
  await finish(second.id);
  assert.notEqual((await begin()).id, second.id);
  assert.equal(await statusOf('POST', '/workouts/unknown/sessions'), 404);
});

test('a session has rows of its own, in order, those done in turn under one letter', async () => {
  const { begin, ask, session } = await start();
  const { id, exercises } = await begin();
  assert.deepEqual(
    exercises!.map((row) => `${row.phase} ${row.order} ${row.supersetGroup ?? '-'} ${row.exerciseId}`),
    [
      'warmup 1 - rowing-machine',
      'warmup 2 - arm-circles',
      'warmup 3 - band-pull-apart',
      'main 1 - barbell-bench-press',
      'main 2 - barbell-row',
      'main 3 - dumbbell-shoulder-press',
      'main 4 - lat-pulldown',
      'main 5 A dumbbell-curl',
      'main 6 A triceps-pushdown',
      'cooldown 1 - chest-stretch',
      'cooldown 2 - childs-pose',
    ],
  );
  const restOfBench = async () => (await session(id)).exercises![3]!.restSeconds;
  assert.equal(await restOfBench(), 150);
  await ask('PUT', '/users/me/exercise-rest/barbell-bench-press', { restSeconds: 45 });
  assert.equal(await restOfBench(), 45);
  await ask('DELETE', '/users/me/exercise-rest/barbell-bench-press');
  assert.equal(await restOfBench(), null, "the member's default, whatever the workout plans");
});

test('an exercise can be exchanged until it has sets; targets stay, what the coach said goes', async () => {
  const { begin, log, ask, services, memberId } = await start();
  const { id: sessionId, exercises } = await begin();
  const [bench, row] = exercises!.slice(3);
  const coached = { source: 'coach', setByCoach: true, targetWeightKg: 70, coachNote: 'Slowly' } as const;
  services.db.workoutExercises.update({ memberId, id: bench!.id }, coached);
  const swap = (rowId: string, exerciseId: string) =>
    ask<{ exercises: SessionExercise[] }>('PATCH', `/workout-sessions/${sessionId}/exercises/${rowId}`, {
      exerciseId,
    });

  const { data } = await swap(bench!.id, 'push-up');
  const swapped = data.exercises[3]!;
  assert.deepEqual(swapped, { ...bench, exerciseId: 'push-up', exercise: swapped.exercise });
  assert.equal(swapped.exercise.id, 'push-up');

  await log(sessionId, { exerciseId: row!.exerciseId });
  assert.equal((await swap(row!.id, 'band-row')).status, 409);
  assert.equal((await swap(row!.id, row!.exerciseId)).status, 200, 'the same again changes nothing');
  assert.equal((await swap(bench!.id, 'unknown')).status, 422);
});

test('sets are stored exactly as they were sent, or refused', async () => {
  const { begin, ask, log, session } = await start();
  const { id } = await begin();
  const sent = {
    exerciseId: 'plank',
    setNumber: 7,
    reps: 0,
    durationSeconds: 45,
    weightKg: 33.333333333333336,
    rpe: 7.5,
    isWarmup: false,
    isDropSet: true,
    isFailure: false,
    note: ' ü '.padEnd(280, '!'),
  };
  const { id: setId, loggedAt, ...stored } = await log(id, sent);
  assert.deepEqual(stored, sent);
  assert.deepEqual((await session(id)).setLogs, [{ id: setId, ...sent, loggedAt }]);

  const refused = [
    { setNumber: 0 },
    { setNumber: 1.5 },
    { reps: -1 },
    { reps: 2.5 },
    { reps: 0 },
    { reps: 0, durationSeconds: 0 },
    { weightKg: -1 },
    { weightKg: '60' },
    { rpe: 0 },
    { rpe: 11 },
    { note: 'a'.repeat(281) },
    { exerciseId: 'unknown' },
  ];
  for (const change of refused) {
    const { status } = await ask('POST', `/workout-sessions/${id}/sets`, { ...BENCH, ...change });
    assert.equal(status, 422, JSON.stringify(change));
  }
  assert.equal((await session(id)).setLogs.length, 1);
});

test('an edit changes what it names and clears what is null, and numbers stay', async () => {
  const { begin, ask, log, session } = await start();
  const { id } = await begin();
  const first = await log(id, { rpe: 8, note: 'Heavy', isFailure: true });
  const second = await log(id, { setNumber: 2 });
  const path = `/workout-sessions/${id}/sets/${first.id}`;
  const edit = async (change: object) => (await ask<SetLog>('PATCH', path, change)).data;

  assert.deepEqual(await edit({ reps: 9, setNumber: 5 }), { ...first, reps: 9 });
  const cleared = { weightKg: null, rpe: null, note: null, isFailure: false };
  assert.deepEqual(await edit({ ...cleared, note: '' }), { ...first, reps: 9, ...cleared });
  assert.equal((await ask<ErrorBody>('PATCH', path, { reps: 0 })).status, 422);
  assert.deepEqual((await session(id)).setLogs[0], { ...first, reps: 9, ...cleared });

  assert.equal((await ask('DELETE', path)).status, 204);
  assert.equal((await ask('DELETE', path)).status, 404);
  assert.deepEqual((await session(id)).setLogs, [second]);
});

test('a closed session takes no set of unknown time, and a finished one stays finished', async () => {
  const { begin, statusOf, finish, pass, session } = await start();
  const { id } = await begin();
  const path = `/workout-sessions/${id}`;
  await pass(42);
  await finish(id);
  await pass(5);
  assert.equal((await finish(id)).status, 204);
  const closed = await session(id);
  assert.deepEqual([closed.status, closed.durationMinutes], ['completed', 42]);
  assert.equal(await statusOf('POST', `${path}/abandon`), 409);
  assert.equal(await statusOf('POST', `${path}/sets`, BENCH), 409);
  // Whoever hasn't heard of the end goes on.
  assert.equal(await statusOf('PATCH', `${path}/progress`, { currentExerciseIndex: 1 }), 204);
  const row = closed.exercises![0]!.id;
  assert.equal(await statusOf('PATCH', `${path}/exercises/${row}`, { exerciseId: 'push-up' }), 200);
  assert.equal((await session(id)).status, 'completed');
  assert.equal(await statusOf('POST', '/workout-sessions/lost/sets', BENCH), 404);

  const { id: other } = await begin();
  assert.equal(await statusOf('POST', `/workout-sessions/${other}/abandon`), 204);
  assert.equal(await statusOf('POST', `/workout-sessions/${other}/abandon`), 204);
  assert.equal(await statusOf('POST', `/workout-sessions/${other}/complete`), 204);
  assert.equal((await session(other)).status, 'completed');
});

test('a workout that nobody finished ends with its last set, by itself after the longest one', async () => {
  const { ask, begin, log, finish, pass, session, memberId, services } = await start();
  const train = async () => {
    const { id } = await begin();
    await pass(45);
    await log(id, {});
    return id;
  };
  const late = await train();
  await pass(2 * 60);
  await ask('GET', '/workout-sessions');
  assert.equal((await session(late)).status, 'in_progress');
  await finish(late);
  assert.equal((await session(late)).durationMinutes, 45);
  for (const [hours, minutes] of [
    [2, 120],
    [12, 0],
  ] as const) {
    const { id: withoutSets } = await begin();
    await pass(hours * 60);
    await finish(withoutSets);
    assert.equal((await session(withoutSets)).durationMinutes, minutes);
  }

  for (const path of ['/workout-sessions', '/plans/current/next-workout', '/progress/streaks']) {
    const forgotten = await train();
    const { id: unbegun } = await begin('active-50-balance');
    await pass(DAY);
    await ask('GET', path);
    const [done, open] = [forgotten, unbegun].map(
      (id) => services.db.workoutSessions.find({ memberId, id })!,
    );
    assert.deepEqual([done!.status, open!.status], ['completed', 'in_progress'], path);
    const { durationMinutes, startedAt } = await session(forgotten);
    assert.equal(durationMinutes, 45);
    // A phone without a network went on with it.
    const loggedAt = new Date(Date.parse(startedAt) + DAY * 60_000).toISOString();
    await log(forgotten, { localId: 'local-1', loggedAt });
    assert.equal((await session(forgotten)).durationMinutes, DAY);
  }
});

test('whoever comes back to a workout after hours loses no set, and decides themselves how it ends', async () => {
  const { ask, begin, log, finish, pass, session, statusOf } = await start();
  const trainedOn = async (id: string) => {
    const { status, startedOn, durationMinutes, setLogs } = await session(id);
    return [status, startedOn, durationMinutes, setLogs.length];
  };
  const leave = async (hours: number) => {
    const { id } = await begin();
    await pass(10);
    await log(id, {});
    await pass(hours * 60);
    await ask('GET', '/workout-sessions');
    return id;
  };

  const after5 = await leave(5);
  assert.equal((await begin()).id, after5, 'it still runs');
  await log(after5, { setNumber: 2 });
  await finish(after5);
  assert.deepEqual(await trainedOn(after5), ['completed', '2026-03-02', 310, 2]);

  const after7 = await leave(7);
  const { id: next } = await begin();
  assert.notEqual(next, after7);
  await log(after7, { setNumber: 2 });
  await log(next, {});
  assert.deepEqual((await trainedOn(after7)).slice(2), [430, 2]);
  await finish(after7);
  await pass(7 * 60);
  assert.equal(
    await statusOf('POST', `/workout-sessions/${after7}/sets`, BENCH),
    409,
    'now they have ended it',
  );

  const unwanted = await leave(7);
  assert.equal(await statusOf('POST', `/workout-sessions/${unwanted}/abandon`), 204);
  assert.equal((await session(unwanted)).status, 'abandoned');

  // Opened to see what is in it, and begun two days later.
  const { id: opened } = await begin('active-50-balance');
  await pass(2 * DAY);
  await log(opened, { reps: 0, durationSeconds: 300 });
  await pass(20);
  await finish(opened);
  assert.deepEqual(await trainedOn(opened), ['completed', '2026-03-05', 25, 1]);
});

test('a set that says when it was done is taken after the end too, and once however often it is sent', async () => {
  const { begin, log, finish, pass, session, statusOf } = await start();
  const { id, startedAt } = await begin();
  await pass(40);
  await finish(id);
  await pass(20);
  const durations: unknown[] = [];
  const send = async (localId: string, minute: number) => {
    const loggedAt = new Date(Date.parse(startedAt) + minute * 60_000).toISOString();
    const set = await log(id, { localId, loggedAt, exerciseId: 'plank' });
    durations.push((await session(id)).durationMinutes);
    return set;
  };
  const first = await send('local-1', 30);
  await send('local-2', 50);
  assert.deepEqual(await send('local-1', 30), first);
  // Phones with a wrong clock.
  assert.equal((await send('local-3', -100_000)).loggedAt, startedAt);
  await send('local-4', 100_000);
  assert.deepEqual(durations, [40, 50, 50, 50, 60], 'the workout lasted until its last set');
  const { status, setLogs, exercises } = await session(id);
  assert.deepEqual([status, setLogs.length], ['completed', 4]);
  assert.ok(exercises!.some(({ exerciseId }) => exerciseId === 'plank'));

  // Of a phone that was offline for a week, and of one that still shows the workout after a week.
  await pass(7 * DAY);
  await send('local-5', 45);
  const today = {
    ...BENCH,
    localId: 'local-6',
    loggedAt: new Date(Date.parse(startedAt) + 7 * DAY * 60_000),
  };
  assert.equal(await statusOf('POST', `/workout-sessions/${id}/sets`, today), 409);
  assert.equal(await statusOf('POST', `/workout-sessions/${id}/exercises`, { exerciseId: 'push-up' }), 409);
  assert.equal((await session(id)).durationMinutes, 60);
});

test('totals and records follow later edits, and only earlier completed sessions are beaten', async () => {
  const { begin, log, ask, finish, pass, summary } = await start();
  const first = await begin();
  const { id: heavy } = await log(first.id, { weightKg: 80 });
  await log(first.id, { setNumber: 2 });
  await finish(first.id);
  await pass(DAY);
  const discarded = await begin();
  await log(discarded.id, { weightKg: 200 });
  await ask('POST', `/workout-sessions/${discarded.id}/abandon`);
  const second = await begin();
  await log(second.id, { weightKg: 20, isWarmup: true });
  await log(second.id, { setNumber: 2, weightKg: 70 });
  await log(second.id, { exerciseId: 'barbell-row', weightKg: 40 });

  const running = await summary(second.id);
  assert.deepEqual(running, {
    durationMinutes: null,
    totalVolumeKg: 880,
    totalSets: 3,
    newPersonalRecords: [],
    phases: [{ phase: 'main', sets: 3, volumeKg: 880 }],
    trainingStreak: { currentStreak: 1, longestStreak: 1 },
    feel: null,
  });
  await finish(second.id);
  await ask('DELETE', `/workout-sessions/${first.id}/sets/${heavy}`);
  await ask('PATCH', `/workout-sessions/${second.id}/feel`, { feel: 'hard' });

  const finished = await summary(second.id);
  assert.deepEqual(finished.newPersonalRecords, [
    { exerciseId: 'barbell-bench-press', exerciseName: 'Barbell Bench Press', weightKg: 70, reps: 8 },
  ]);
  assert.deepEqual([finished.trainingStreak.currentStreak, finished.feel], [2, 'hard']);
  await ask('PATCH', `/workout-sessions/${second.id}/feel`, { feel: null });
  const { items } = (await ask<{ items: WorkoutSession[] }>('GET', '/workout-sessions')).data;
  assert.deepEqual(
    items.map(({ id, totalVolumeKg, feel }) => [id, totalVolumeKg, feel]),
    [
      [second.id, 880, null],
      [discarded.id, 1600, null],
      [first.id, 480, null],
    ],
  );
  assert.deepEqual((await summary(first.id)).newPersonalRecords, []);
});

test('the history shows each session as it stands, also when it changes after it was read', async () => {
  const { app, token, begin, log, finish, ask, session } = await start();
  let known = '';
  const expectHistory = async (ids: string[]) => {
    const sessions = await Promise.all(ids.map(session));
    const items = sessions.map(({ exercises, ...shown }) => shown);
    assert.deepEqual((await ask('GET', '/workout-sessions')).data, { items });
    const headers = { authorization: `Bearer ${token}`, 'accept-encoding': 'gzip, br' };
    const answer = await app.request('/api/workout-sessions', { headers });
    assert.equal(answer.headers.get('content-encoding'), 'gzip');
    assert.deepEqual(JSON.parse(gunzipSync(await answer.arrayBuffer()).toString()), { items });
    const asks = { headers: { ...headers, 'if-none-match': known } };
    assert.equal((await app.request('/api/workout-sessions', asks)).status, 200);
    known = answer.headers.get('etag')!;
    asks.headers['if-none-match'] = known;
    assert.equal((await app.request('/api/workout-sessions', asks)).status, 304);
  };
  await expectHistory([]);
  const { id } = await begin();
  const sets = [await log(id, {}), await log(id, { setNumber: 2, note: 'छाती' })];
  await expectHistory([id]);
  await finish(id);
  await expectHistory([id]);
  await ask('PATCH', `/workout-sessions/${id}/sets/${sets[0]!.id}`, { weightKg: 62.5 });
  await expectHistory([id]);
  await ask('PATCH', `/workout-sessions/${id}/feel`, { feel: 'hard' });
  await ask('DELETE', `/workout-sessions/${id}/sets/${sets[1]!.id}`);
  await expectHistory([id]);
  const { id: next } = await begin('active-50-balance');
  const tag = known;
  await expectHistory([next, id]);

  const changes = async (path = '/workout-sessions?only=changes') => {
    const headers = { authorization: `Bearer ${token}`, 'if-none-match': tag };
    const answer = await app.request(`/api${path}`, { headers });
    const { items, total } = (await answer.json()) as { items: WorkoutSession[]; total?: number };
    return [items.map((each) => each.id), total];
  };
  assert.deepEqual(await changes(), [[next], 2]);
  await ask('PATCH', `/workout-sessions/${id}/feel`, { feel: null });
  assert.deepEqual(await changes(), [[next, id], 2]);
  assert.deepEqual(
    await changes('/workout-sessions'),
    [[next, id], undefined],
    'an app that knows no changes',
  );
  const tomorrow = new Date(Date.now() + 1000 * 24 * 60 * 60_000).toISOString();
  assert.deepEqual(await changes(`/workout-sessions?since=${tomorrow}`), [[], undefined]);
});

test('test controls store a set without an answer, or answer without storing it', async () => {
  const { app, token, begin, ask, session, statusOf } = await start();
  const server = serve({ fetch: app.fetch, port: 0, hostname: '127.0.0.1' });
  after(() => server.close());
  await once(server, 'listening');
  const { id } = await begin();
  const send = async (setNumber: number) => {
    const answer = await fetch(
      `http://127.0.0.1:${(server.address() as AddressInfo).port}/api/workout-sessions/${id}/sets`,
      {
        method: 'POST',
        headers: { authorization: `Bearer ${token}`, 'content-type': 'application/json' },
        body: JSON.stringify({ ...BENCH, setNumber }),
        signal: AbortSignal.timeout(500),
      },
    );
    await answer.text();
    return answer.status;
  };
  const setTrouble = (trouble: string | null) => ask('POST', '/test-controls/set-trouble', { trouble });

  await setTrouble('set cut off');
  await assert.rejects(send(1));
  await setTrouble('set held back');
  await assert.rejects(send(2), { name: 'TimeoutError' });
  await setTrouble('set refused');
  assert.equal(await send(3), 503);
  await setTrouble(null);
  assert.equal(await send(4), 200);
  assert.deepEqual(
    (await session(id)).setLogs.map(({ setNumber }) => setNumber),
    [1, 2, 4],
  );
  assert.equal(await statusOf('POST', '/test-controls/set-trouble', { trouble: 'plan' }), 422);
});
