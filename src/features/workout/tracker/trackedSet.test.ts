import type { Exercise } from '../../../api/training/exercises';
import type { SetLog } from '../../../api/training/workoutSessions';
import type { SessionExerciseItem } from '../sessionExercises';
import { afterSet, EMPTY_SET, inUnit, proposedSet, trackedSetInput } from './trackedSet';

const squat = { exercise: { id: 'squat' } as Exercise };
const logged = (setNumber: number, weightKg: number | null, reps: number) =>
  ({ exerciseId: 'squat', setNumber, weightKg, reps }) as SetLog;

const proposed = (weightKg: number | null) => ({ weightKg, reps: '8' });

test('the next set proposes what the coach wants, else what the table of the workout does, but never a time as repetitions', () => {
  const planned = { ...squat, targetSets: 3, targetReps: 10, coachInfo: { targetWeightKg: null } };
  const item = planned as SessionExerciseItem;
  const last = (sets: SetLog[], row = item) => proposedSet(row, sets, [logged(1, 60, 8)]);
  expect(last([])).toEqual({ weightKg: 60, reps: '8' });
  expect(last([logged(1, null, 6)])).toEqual({ weightKg: 60, reps: '6' });
  expect(last([logged(1, null, 0)], { ...item, targetSeconds: 45 }).reps).toBe('');

  const coached = { ...item, coachInfo: { ...item.coachInfo, targetWeightKg: 80 } };
  expect([last([], coached), last([logged(1, 70, 6)], coached)]).toMatchObject([
    { weightKg: 80 },
    { weightKg: 70 },
  ]);
});

test('what was typed as kilograms stays as heavy when the member turns out to use pounds', () => {
  expect(inUnit({ ...EMPTY_SET, weight: '60' }, 'kg', 'lb').weight).toBe('132.3');
});

test('a set is sent with a comma read and a minus dropped, its kind and its note, and with nothing that is empty', () => {
  const entered = { ...EMPTY_SET, weight: '-62,5', reps: '8', kind: 'drop', rpe: 9, note: ' slow ' } as const;
  expect(trackedSetInput(squat, [logged(3, 60, 8)], entered, 'kg', proposed(60))).toEqual({
    exerciseId: 'squat',
    setNumber: 4,
    reps: 8,
    weightKg: 62.5,
    rpe: 9,
    isDropSet: true,
    note: 'slow',
  });
  expect(trackedSetInput(squat, [], { ...EMPTY_SET, weight: '', note: '  ' }, 'kg', proposed(60))).toEqual({
    exerciseId: 'squat',
    setNumber: 1,
    reps: 8,
  });
});

test('a weight that nobody has touched stays the same to the gram', () => {
  for (const weight of [null, '135']) {
    const { weightKg } = trackedSetInput(squat, [], { ...EMPTY_SET, weight }, 'lb', proposed(61.25));
    expect(weightKg).toBe(61.25);
  }
});

test.each([
  ['taken out', '', undefined],
  ['changed', '70', 62.5],
])('the weight of the set after one whose weight was %s', (_, weight, weightKg) => {
  const next = afterSet({ ...EMPTY_SET, weight });
  expect(trackedSetInput(squat, [], next, 'kg', proposed(62.5)).weightKg).toBe(weightKg);
});
