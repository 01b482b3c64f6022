import assert from 'node:assert/strict';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, test } from 'node:test';
import { gunzipSync } from 'node:zlib';
import type { SetLog, WorkoutSession } from '../../../src/api/training/workoutSessions';
import { startTestServer } from '../../testServer';
import { packedHistory } from './packedHistory';

test('a history that is known is sent again after every change, and only then', async () => {
  const { services, signUp, pass } = startTestServer();
  const { id: memberId, ask } = await signUp();
  const other = await signUp();
  const history = (tag?: string) => packedHistory(services.db, memberId, tag);

  const empty = await history();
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
  let { tag } = await history(empty.tag);
  assert.notEqual(tag, empty.tag);
  for (const [method, path, body] of changes) {
    pass(1);
    await ask(method, path, body);
    const after = await history(tag);
    const { items } = JSON.parse(gunzipSync(after.file!).toString()) as { items: WorkoutSession[] };
    const { exercises, ...shown } = await ask<WorkoutSession>('GET', session);
    assert.deepEqual(items.at(-1), shown, `${method} ${path}`);
    assert.deepEqual(await history(after.tag), { tag: after.tag, file: null });
    tag = after.tag;
  }
  assert.deepEqual(await packedHistory(services.db, other.id), empty);
});

test('a long history is packed bit by bit, and after a change only what changed', async () => {
  const { services, signUp, now } = startTestServer();
  const { id: memberId } = await signUp();
  const { db } = services;
  const session = { memberId, workoutId: 'w', workoutName: 'Legs', status: 'completed' as const };
  const set = { memberId, exerciseId: 'e', setNumber: 1, reps: 8, loggedAt: now().toISOString() };
  const times = Array.from({ length: 300 }, (_, number) => new Date(number * 60_000).toISOString());
  for (const startedAt of times) {
    const [id, sessionId] = [startedAt, startedAt];
    db.workoutSessions.insert({
      ...session,
      id,
      startedAt,
      startedOn: '1970-01-01',
      currentExerciseIndex: 0,
    });
    db.workoutSets.insert({ ...set, id, sessionId, isWarmup: false, isDropSet: false, isFailure: false });
  }
  const started = packedHistory(db, memberId);
  // What is packed already changes while the rest is waited for.
  db.workoutSets.update({ memberId, id: times[0]! }, { reps: 9 });
  const { items } = JSON.parse(gunzipSync((await started).file!).toString()) as { items: WorkoutSession[] };
  assert.deepEqual(
    items.map(({ startedAt }) => startedAt),
    times.toReversed(),
  );

  const packed = () => db.packedSessions.list({ memberId }).map(({ sessionId }) => sessionId);
  const before = packed();
  db.workoutSets.update({ memberId, id: times[7]! }, { reps: 9 });
  assert.deepEqual(
    packed(),
    before.filter((id) => id !== times[7]),
  );
  const mended = gunzipSync((await packedHistory(db, memberId)).file!).toString();
  assert.equal(mended.match(/"reps":9/g)?.length, 2);
});

test('a phone that has seen more than a restored backup is sent what comes after it', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'quvera-backup-'));
  after(() => rmSync(folder, { recursive: true }));
  for (const kept of [[], ['kept']]) {
    const backup = join(folder, `${kept.length}.db`);
    const { services, signUp } = startTestServer();
    const { id: memberId } = await signUp();
    const add = ({ db }: typeof services, id: string) =>
      db.workoutSessions.insert({
        id,
        memberId,
        workoutId: 'w',
        workoutName: 'Legs',
        status: 'completed',
        startedAt: '1970-01-01T00:00:00.000Z',
        startedOn: '1970-01-01',
        currentExerciseIndex: 0,
      });
    for (const id of kept) add(services, id);
    await packedHistory(services.db, memberId);
    writeFileSync(backup, services.db.sql.database.serialize());
    add(services, 'lost');
    const { tag } = await packedHistory(services.db, memberId);

    const restored = startTestServer({ env: { DATABASE: backup } }).services;
    add(restored, 'new');
    const { file } = await packedHistory(restored.db, memberId, tag, true);
    const { items } = JSON.parse(gunzipSync(file!).toString()) as { items: WorkoutSession[] };
    assert.deepEqual(
      items.map(({ id }) => id),
      ['new'],
    );
  }
});
