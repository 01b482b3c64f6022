import {
  formatSetValues,
  formatWeight,
  isBeforeBreak,
  loadingStepKg,
  previousSessionId,
  setRowLabels,
  warmUpSets,
} from './workoutMaths';

test('weights are written with no more digits than they need', () => {
  expect([62.5, 60, 1.25, 27.216].map(formatWeight)).toEqual(['62.5', '60', '1.25', '27.22']);
  expect(
    [{ weightKg: 62.5, reps: 8 }, { weightKg: 0, reps: 8 }, { reps: 8 }, null].map(formatSetValues),
  ).toEqual(['62.5 × 8', '0 × 8', '× 8', '—']);
});

test.each([
  [60, 'EZ Curl Bar', ['25 × 10', '40 × 6', '50 × 3']],
  [20, 'Dumbbells', ['8 × 10', '14 × 6', '18 × 3']],
  // Two steps at the same weight are one, and none reaches the working weight.
  [5, 'Barbell', ['2.5 × 10']],
  [2, 'Dumbbells', []],
  [0, 'Barbell', []],
])('%d kg with %s is led up to by %j', (weight, equipment, sets) =>
  expect(warmUpSets(weight, loadingStepKg(equipment)).map(formatSetValues)).toEqual(sets),
);

test('special sets use up no number', () => {
  const rows = [{ isWarmup: true, isDropSet: true }, {}, { isDropSet: true }, {}, { isFailure: true }];
  expect(setRowLabels(rows)).toEqual(['W', '1', 'D', '2', 'F']);
});

test('last time is the newest other session of the workout that was finished', () => {
  const session = (id: string, workoutId: string, status: 'completed' | 'abandoned') => ({
    id,
    workoutId,
    status,
  });
  const history = [
    session('now', 'w1', 'completed'),
    session('left', 'w1', 'abandoned'),
    session('other', 'w2', 'completed'),
    session('last', 'w1', 'completed'),
    session('older', 'w1', 'completed'),
  ];
  expect(previousSessionId(history, 'w1', 'now')).toBe('last');
  expect(previousSessionId(undefined, 'w1', 'now')).toBeUndefined();
});

test.each([
  ['last week', ['2026-03-23'], false],
  ['five weeks ago', ['2026-02-23'], true],
  ['five weeks ago, with others since', ['2026-03-16', '2026-03-02', '2026-02-23'], false],
  ['five weeks ago, with another one yesterday', ['2026-03-29', '2026-02-23'], true],
  ['never', [], false],
])('weights are from before a long break for whoever did the workout %s', (_, dates, isBefore) => {
  const history = dates.map((startedOn, index) => ({
    id: startedOn,
    workoutId: index === dates.length - 1 ? 'w1' : 'w2',
    status: 'completed' as const,
    startedAt: `${startedOn}T06:00:00Z`,
    startedOn,
  }));
  expect(isBeforeBreak(history, previousSessionId(history, 'w1', 'now'), '2026-03-30')).toBe(isBefore);
});
