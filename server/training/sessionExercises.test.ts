import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { SessionExercise, SetLog, WorkoutSession } from '../../src/api/training/workoutSessions';
import { createSeededRandom } from '../../src/lib/seededRandom';
import { EXERCISES } from '../content/exerciseCatalogue';
import { type ErrorBody, startTestServer } from '../testServer';

type List = { exercises: SessionExercise[] };

const start = async () => {
  const { signUp } = startTestServer();
  const { send: ask } = await signUp();
  const { data } = await ask<WorkoutSession>('POST', '/workouts/muscle-strength-upper-heavy/sessions');
  const path = `/workout-sessions/${data.id}`;
  return {
    ask,
    path,
    exercises: data.exercises!,
    change: (method: string, row = '', body?: object) =>
      ask<List & ErrorBody>(method, `${path}/exercises${row && `/${row}`}`, body),
    session: async () => (await ask<WorkoutSession>('GET', path)).data,
    log: (exerciseId: string) => ask<SetLog>('POST', `${path}/sets`, { exerciseId, setNumber: 1, reps: 8 }),
  };
};

/** With the letter of its superset. */
const named = ({ exerciseId, supersetGroup }: SessionExercise) => `${exerciseId} ${supersetGroup ?? '-'}`;

test('an exercise is added at the end of the main part, and leaves unless it has sets or is the only one', async () => {
  const { exercises, change, log, session, ask, path } = await start();
  const added = (await change('POST', '', { exerciseId: 'push-up' })).data.exercises;
  const lastOfMain = exercises.findLastIndex(({ phase }) => phase === 'main');
  const { phase, order, source, targetSets, targetReps } = added[lastOfMain + 1]!;
  assert.deepEqual([phase, order, source, targetSets, targetReps], ['main', 7, 'added', 3, 10]);
  const timed = (await change('POST', '', { exerciseId: 'plank' })).data.exercises[lastOfMain + 2]!;
  assert.deepEqual([timed.exerciseId, timed.targetSets, timed.targetSeconds], ['plank', 3, 30]);

  const codeOf = async (...request: Parameters<typeof change>) => {
    const { status, data } = await change(...request);
    return `${status} ${data?.error?.code}`;
  };
  const [first, second] = exercises as [SessionExercise, SessionExercise];
  assert.equal(await codeOf('POST', '', { exerciseId: 'plank' }), '409 exercise_in_workout');
  assert.equal(await codeOf('PATCH', first.id, { exerciseId: 'plank' }), '409 exercise_in_workout');
  await log(second.exerciseId);
  assert.equal(await codeOf('DELETE', second.id), '409 exercise_has_sets');
  for (const { id } of (await session()).exercises!) if (id !== second.id) await change('DELETE', id);
  assert.deepEqual(
    (await session()).exercises!.map(({ id }) => id),
    [second.id],
  );
  await ask('DELETE', `${path}/sets/${(await session()).setLogs[0]!.id}`);
  assert.equal(await codeOf('DELETE', second.id), '409 last_exercise');
});

test('an exercise that is held takes no repetitions over from the one that it replaces', async () => {
  const { exercises, change } = await start();
  const bench = exercises[3]!;
  const targetsAfter = async (exerciseId: string) => {
    const { targetSets, targetReps, targetRepsMax, targetSeconds, targetRir } = (
      await change('PATCH', bench.id, { exerciseId })
    ).data.exercises[3]!;
    return [targetSets, targetReps, targetRepsMax, targetSeconds, targetRir];
  };
  const { targetSets, targetReps, targetRepsMax, targetRir } = bench;
  assert.deepEqual(await targetsAfter('push-up'), [targetSets, targetReps, targetRepsMax, null, targetRir]);
  assert.deepEqual(await targetsAfter('plank'), [targetSets, 1, null, 30, null]);
  assert.deepEqual(await targetsAfter('push-up'), [targetSets, 10, null, null, null]);
});

test('a set of an exercise that was taken out brings it back: the phone may not have heard of the change', async () => {
  const { exercises, change, log, session } = await start();
  const { id, exerciseId } = exercises[3]!;
  await change('DELETE', id);
  await log(exerciseId);
  const { exercises: after, setLogs } = await session();
  assert.equal(after!.filter((row) => row.exerciseId === exerciseId).length, 1);
  assert.deepEqual([after!.length, setLogs.length], [exercises.length, 1]);
});

test('a superset is linked in two calls, and whoever is left alone in one loses the letter', async () => {
  const { exercises, change } = await start();
  const [, , , bench, row, press, pulldown, curl, pushdown] = exercises;
  await change('PATCH', row!.id, { supersetGroup: 'B' });
  const link = { supersetGroup: 'B', order: 5 };
  const linked = (await change('PATCH', pulldown!.id, link)).data.exercises;
  assert.deepEqual(linked.slice(3, 9).map(named), [
    `${bench!.exerciseId} -`,
    `${row!.exerciseId} B`,
    `${pulldown!.exerciseId} B`,
    `${press!.exerciseId} -`,
    `${curl!.exerciseId} A`,
    `${pushdown!.exerciseId} A`,
  ]);
  assert.deepEqual((await change('PATCH', pulldown!.id, link)).data.exercises, linked, 'the same again');
  const letters = async (...request: Parameters<typeof change>) =>
    (await change(...request)).data.exercises.flatMap(({ supersetGroup }) => supersetGroup ?? []).join('');
  assert.equal(await letters('PATCH', row!.id, { supersetGroup: null }), 'AA');
  assert.equal(await letters('DELETE', curl!.id), '');
});

test('whatever happens to the list between sets, no set is lost and the member keeps their place', async () => {
  for (const seed of [1, 2, 3, 4, 5, 6]) {
    const { ask, path, change, session, log } = await start();
    const random = createSeededRandom(seed);
    /** Pressed again when no answer came: the first request may have arrived all the same. */
    const press = async (...request: Parameters<typeof change>) => {
      if (random.happens(0.3)) await change(...request);
      await change(...request);
    };
    const logged: string[] = [];
    const cutShort = new Set<string>();
    // What the phone knows; after a lost answer it reads the session again.
    let phone = await session();
    for (let step = 0; step < 120; step += 1) {
      const list = phone.exercises!;
      const { id, exerciseId, supersetGroup } = random.pick(list);
      const partner = random.pick(list);
      const letter = [...'ABCDEFGHIJKLM'].find((each) => !list.some((row) => row.supersetGroup === each))!;
      const order = random.pick(list.map((_, index) => index));
      const other = random.pick(EXERCISES).id;
      const current = list[phone.currentExerciseIndex]!;
      const happened = random.pick(['log', 'go', 'add', 'add', 'remove', 'swap', 'link', 'cut', 'unlink']);
      if (happened === 'log') logged.push((await log(exerciseId)).data.id);
      if (happened === 'go')
        await ask('PATCH', `${path}/progress`, { currentExerciseIndex: list.indexOf(partner) });
      if (happened === 'add') await press('POST', '', { exerciseId: other });
      if (happened === 'remove') await press('DELETE', id);
      if (happened === 'swap') await press('PATCH', id, { exerciseId: other });
      if (happened === 'unlink') await press('PATCH', id, { supersetGroup: null });
      if (
        (happened === 'link' || happened === 'cut') &&
        !supersetGroup &&
        !partner.supersetGroup &&
        partner.id !== id
      ) {
        await press('PATCH', id, { supersetGroup: letter });
        if (happened === 'link') await press('PATCH', partner.id, { supersetGroup: letter, order });
        else cutShort.add(id);
      }

      phone = await session();
      const rows = phone.exercises!;
      const where = `seed ${seed}, step ${step}, ${happened}`;
      assert.deepEqual(
        phone.setLogs.map((set) => set.id),
        logged,
        where,
      );
      assert.equal(new Set(rows.map((row) => row.exerciseId)).size, rows.length, `${where}: twice`);
      for (const set of phone.setLogs) {
        assert.ok(
          rows.some((row) => row.exerciseId === set.exerciseId),
          `${where}: sets without a row`,
        );
      }
      const now = rows[phone.currentExerciseIndex];
      assert.ok(now, `${where}: no place`);
      if (happened !== 'go' && rows.some((row) => row.id === current.id))
        assert.equal(now.id, current.id, where);
      for (const row of rows) {
        const isAlone = rows.filter((each) => each.supersetGroup === row.supersetGroup).length === 1;
        if (row.supersetGroup && isAlone) assert.ok(cutShort.has(row.id), `${where}: ${named(row)} alone`);
      }
    }
    assert.ok(logged.length > 5);
  }
});

test('what is still to come of a running workout spares what the member says hurts, and needs only what they have', async () => {
  const { exercises, change, log, session, ask } = await start();
  const answers = { medicalConditions: [], injuries: ['Shoulders'], healthDataConsent: true };
  // What was only a slip leaves no trace, also where nothing could stand in for an exercise.
  await ask('PUT', '/users/me/onboarding/health', answers);
  assert.ok((await session()).exercises!.length < exercises.length);
  await ask('PUT', '/users/me/onboarding/health', { ...answers, injuries: [] });
  assert.deepEqual((await session()).exercises!.map(named), exercises.map(named));

  const curl = exercises.find(({ exerciseId }) => exerciseId === 'dumbbell-curl')!;
  await change('PATCH', curl.id, { exerciseId: 'barbell-curl' });
  await log('barbell-bench-press');
  const faults = async (isFault: (exercise: (typeof EXERCISES)[number]) => boolean) =>
    (await session())
      .exercises!.map(({ exerciseId }) => EXERCISES.find(({ id }) => id === exerciseId)!)
      .filter(isFault)
      .map(({ id }) => id);
  const loadsShoulders = ({ strains }: (typeof EXERCISES)[number]) => strains.includes('Shoulders');
  assert.ok((await faults(loadsShoulders)).length > 1);

  await ask('PUT', '/users/me/onboarding/health', answers);
  assert.deepEqual(await faults(loadsShoulders), ['barbell-bench-press']);
  assert.ok((await faults(({ id }) => id === 'barbell-curl')).length);

  await ask('PATCH', '/users/me/workout-settings', { equipment: ['bodyweight'] });
  assert.deepEqual(await faults(({ equipment }) => equipment !== 'Bodyweight'), ['barbell-bench-press']);

  // A slip, taken back.
  await ask('PUT', '/users/me/onboarding/health', { ...answers, injuries: [] });
  assert.ok((await faults(loadsShoulders)).length > 1);
});

test('what the member chose in a running routine stays, whatever they say of their equipment', async () => {
  const { ask } = await start();
  const rows = ['barbell-curl', 'plank'].map((exerciseId) => ({ exerciseId, targetSets: 3, targetReps: 8 }));
  const { data: routine } = await ask<{ id: string }>('POST', '/routines', { name: 'Arms', exercises: rows });
  const { data } = await ask<{ sessionId: string }>('POST', `/routines/${routine.id}/start`);
  const path = `/workout-sessions/${data.sessionId}`;
  const listed = async () => (await ask<WorkoutSession>('GET', path)).data.exercises!;
  const [curl] = await listed();
  await ask('PATCH', `${path}/exercises/${curl!.id}`, { exerciseId: 'dumbbell-curl' });
  await ask('PATCH', '/users/me/workout-settings', { equipment: ['bodyweight'] });
  assert.deepEqual(
    (await listed()).map(({ exerciseId }) => exerciseId),
    ['dumbbell-curl', 'plank'],
  );
});
