import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { AnalyticsRange, TrainingAnalytics } from '../../src/api/training/analytics';
import type { SessionSummary, SetLog } from '../../src/api/training/workoutSessions';
import { startTestServer } from '../testServer';

const HOUR = 60;
const DAY = 24 * HOUR;

const start = async () => {
  const { signUp, services } = startTestServer();
  const { id: memberId, ask } = await signUp();
  return {
    ask,
    pass: (minutes: number) => ask('POST', '/test-controls/clock', { minutes }),
    figures: (range: AnalyticsRange) => ask<TrainingAnalytics>('GET', `/training/analytics?range=${range}`),
    /** Sets as 'exercise kilograms×repetitions', with a w before those for warming up. */
    train: async (sets: string[], { end = 'complete', minutes = 0 } = {}) => {
      const { id } = await ask<{ id: string }>('POST', '/workouts/muscle-strength-upper-heavy/sessions');
      const logged: SetLog[] = [];
      for (const [index, text] of sets.entries()) {
        const [, warmup, exerciseId, weight, reps] = /^(w )?(\S+) ([\d.]+)×(\d+)$/.exec(text)!;
        const set = { exerciseId, setNumber: index + 1, weightKg: Number(weight), reps: Number(reps) };
        const path = `/workout-sessions/${id}/sets`;
        logged.push(await ask<SetLog>('POST', path, { ...set, isWarmup: warmup !== undefined }));
      }
      await ask('POST', '/test-controls/clock', { minutes });
      await ask('POST', `/workout-sessions/${id}/${end}`);
      return { id, logged };
    },
    services,
    memberId,
  };
};

test('every figure is that of a history counted by hand', async () => {
  // It begins on Monday, 2 March, at 9:30 in India.
  const { train, pass, figures, ask } = await start();
  await ask('PATCH', '/users/me/workout-settings', { trainingDays: ['mon', 'wed', 'fri'] });
  const empty = await figures('4w');
  assert.deepEqual([empty.totalSessions, empty.volumeChangePercent, empty.acwr], [0, null, null]);

  await train(['w barbell-row 20×10', 'barbell-row 50×10', 'barbell-row 50×8']); // 900 kg
  await pass(7 * DAY); // Monday, 9 March
  await train(['barbell-row 500×10'], { end: 'abandon' });
  const { id, logged } = await train(['barbell-row 550×8', 'back-squat 60×5', 'push-up 0×20']);
  // Meant were 55 kg: 440 kg, and 300 kg of squats.
  await ask('PATCH', `/workout-sessions/${id}/sets/${logged[0]!.id}`, { weightKg: 55 });
  assert.equal((await figures('1w')).volumeChangePercent, null, 'against a day of the week before');
  await pass(6 * DAY + 14 * HOUR); // Sunday, 23:30
  await train(['back-squat 62.5×4'], { minutes: 45 }); // 250 kg, done after midnight
  // Monday, 16 March, on which nothing has been done yet

  const week = await figures('1w'); // from 9 March to Sunday
  assert.deepEqual(week.weeks, [{ volumeKg: 990 }]);
  assert.equal(week.volumeChangePercent, 10, 'against 900 kg on 2 March');
  assert.deepEqual(week.consistency, { percent: 0, completedThisWeek: 0, plannedPerWeek: 3 });

  const month = await figures('4w');
  assert.deepEqual(
    [month.totalSessions, month.totalSets, month.weeks.map(({ volumeKg }) => volumeKg)],
    [3, 6, [0, 0, 900, 990]],
  );
  assert.equal(month.volumeChangePercent, null);
  assert.deepEqual(month.muscleDistribution, [
    { muscleGroup: 'Back', percent: 50 },
    { muscleGroup: 'Quads', percent: 33.3 },
    { muscleGroup: 'Chest', percent: 16.7 },
  ]);
  assert.deepEqual(
    month.personalRecords.map(({ exerciseName, weightKg, reps }) => `${exerciseName} ${weightKg}×${reps}`),
    ['Barbell Back Squat 62.5×4', 'Barbell Row 55×8'],
  );

  await train(['back-squat 60×5']);
  // Two sets since Tuesday against three in the week before.
  assert.deepEqual((await figures('1w')).acwr, { status: 'low' });
  await train(['back-squat 60×5']);
  assert.deepEqual((await figures('52w')).consistency, {
    percent: 67,
    completedThisWeek: 2,
    plannedPerWeek: 3,
  });
  assert.equal((await figures('52w')).weeks.length, 52);
});

test('the load is held against full weeks since the first workout, by sets', async () => {
  const { train, pass, figures } = await start();
  const sets = (count: number) => Array.from({ length: count }, () => 'push-up 0×10');
  const status = async () => (await figures('1w')).acwr?.status ?? null;
  /* biome-ignore format: read it as a table */
  const weeks: [sets: number, status: string | null][] = [
    [10, null], [10, null], [10, 'optimal'], [14, 'high'], [11, 'optimal'], [8, 'low'],
    [0, 'low'], [0, 'low'], [0, 'low'], [0, 'low'], [0, 'low'], [0, null], [10, null], [10, 'high'],
  ];
  for (const [index, [count, expected]] of weeks.entries()) {
    if (count) await train(sets(count));
    assert.equal(await status(), expected, `week ${index + 1}`);
    await pass(7 * DAY);
  }
});

test('a training day on which the member has yet to train makes no week lighter', async () => {
  const { train, pass, figures } = await start();
  for (const days of [2, 2, 3, 2, 2, 3, 2, 2, 3]) {
    await train(['push-up 0×10', 'push-up 0×10']);
    await pass(days * DAY);
  }
  assert.deepEqual((await figures('1w')).acwr, { status: 'optimal' });
});

test('what prepares for the working sets leads no muscle shares, and stands alone where there are none', async () => {
  const { train, pass, figures } = await start();
  const shares = async () =>
    (await figures('1w')).muscleDistribution.map(({ muscleGroup, percent }) => `${muscleGroup} ${percent}`);
  await train(['arm-circles 0×10', 'childs-pose 0×1', 'cat-cow 0×5']);
  assert.deepEqual(await shares(), ['Mobility 100']);
  await pass(DAY);
  // The plan begins with the rowing machine and the band; drills can also be added to the main part.
  await train(['rowing-machine 0×9', 'band-pull-apart 0×15', 'cat-cow 0×5', 'barbell-row 50×8']);
  assert.deepEqual(await shares(), ['Back 100']);
  assert.equal((await figures('1w')).totalSets, 7);
});

test('a workout stays on the date on which it was done when the member travels', async () => {
  const { ask, pass, train, figures } = await start();
  const streak = async (id: string) => {
    const { trainingStreak } = await ask<SessionSummary>('GET', `/workout-sessions/${id}/summary`);
    return trainingStreak.currentStreak;
  };
  const week = async () => {
    const { consistency, weeks, totalSessions } = await figures('1w');
    return [consistency.completedThisWeek, weeks[0]!.volumeKg, totalSessions];
  };
  const arrive = (offset: number) => ask('GET', `/plans/current/next-workout?tzOffsetMinutes=${offset}`);
  await arrive(-330);
  await train(['back-squat 60×5']); // Monday, 2 March, at 9:30 in India
  await pass(14 * HOUR);
  await train(['back-squat 60×5'], { minutes: 45 }); // until after midnight
  await pass(9 * HOUR);
  const { id } = await train(['back-squat 60×5']); // Tuesday at 9:15
  assert.equal(await streak(id), 2);
  assert.deepEqual(await week(), [3, 900, 3]);

  // In New York it is still Monday, and was Sunday at the first one.
  await arrive(300);
  assert.deepEqual([await streak(id), ...(await week())], [2, 3, 900, 3]);
  await pass(6 * DAY); // Sunday
  assert.deepEqual(await week(), [3, 900, 3]);
  await pass(2 * DAY);
  assert.deepEqual(await week(), [0, 300, 1]);
});
