import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phasesOf, recordsIn, streakOf } from './sessionFigures';

const set = (exerciseId: string, weightKg: number | null, reps: number, isWarmup = false) => ({
  exerciseId,
  weightKg,
  reps,
  isWarmup,
});

test('volume leaves out warm-ups and what has no weight, and shows no more decimals than were lifted', () => {
  const sets = [
    set('row', 20, 10, true),
    set('squat', 100.02, 5),
    set('squat', null, 8),
    set('walk', 3, 0),
    set('lunge', 10, 10),
  ];
  const exercises = [
    { exerciseId: 'walk', phase: 'cooldown' as const },
    { exerciseId: 'row', phase: 'warmup' as const },
    { exerciseId: 'squat', phase: 'main' as const },
  ];
  assert.deepEqual(phasesOf(sets, exercises), [
    { phase: 'warmup', sets: 1, volumeKg: 0 },
    { phase: 'main', sets: 3, volumeKg: 600.1 },
    { phase: 'cooldown', sets: 1, volumeKg: 0 },
  ]);
});

test('a record beats everything done before: with more weight, or as much more often', () => {
  type Case = [now: [number | null, number, boolean?][], before: [number | null, number][], best: string];
  /* biome-ignore format: read it as a table */
  const cases: Case[] = [
    [[[60, 8]], [], 'none'],
    [[[62.5, 1]], [[60, 12]], '62.5 × 1'],
    [[[60, 9]], [[60, 8]], '60 × 9'],
    [[[60, 8]], [[60, 8]], 'none'],
    [[[50, 20]], [[60, 8]], 'none'],
    [[[70, 5, true], [60, 8]], [[60, 8]], 'none'],
    [[[61, 8], [65, 3], [65, 4]], [[50, 1], [60, 8], [55, 2]], '65 × 4'],
    [[[null, 12]], [[null, 10]], 'null × 12'],
    [[[null, 12]], [[5, 3]], 'none'],
    [[[null, 0]], [[null, 0]], 'none'],
  ];
  for (const [now, before, best] of cases) {
    const records = recordsIn(
      now.map(([weight, reps, isWarmup]) => set('squat', weight, reps, isWarmup)),
      [...before.map(([weight, reps]) => set('squat', weight, reps)), set('bench', 500, 50)],
    );
    const shown = records.map(({ weightKg, reps }) => `${weightKg} × ${reps}`).join();
    assert.equal(shown || 'none', best, JSON.stringify({ now, before }));
  }
});

test('a streak counts days in a row but for those of rest, and lasts until a whole day has passed', () => {
  const cases: [dates: string, current: number, longest: number][] = [
    ['', 0, 0],
    ['03-10', 1, 1],
    ['03-09', 1, 1],
    ['03-08', 0, 1],
    ['03-10 03-09 03-09 03-08 03-06', 3, 3],
    ['02-27 02-28 03-01 03-02 03-09 03-10', 2, 4],
  ];
  for (const [dates, currentStreak, longestStreak] of cases) {
    const days = dates ? dates.split(' ').map((date) => `2026-${date}`) : [];
    assert.deepEqual(streakOf(days, '2026-03-10'), { currentStreak, longestStreak }, dates);
  }

  // Mondays, Wednesdays and Fridays.
  const restsOn = (date: string) => [0, 2, 4, 6].includes(new Date(date).getUTCDay());
  const dates = ['2026-03-02', '2026-03-04', '2026-03-06', '2026-03-09'];
  const streakAt = (today: string) => streakOf(dates, today, restsOn).currentStreak;
  assert.deepEqual(['2026-03-10', '2026-03-11', '2026-03-12'].map(streakAt), [4, 4, 0]);
});
