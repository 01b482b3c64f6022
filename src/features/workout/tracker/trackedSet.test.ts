import type { Exercise } from '../../../api/training/exercises';
import type { SetLog } from '../../../api/training/workoutSessions';
import { EMPTY_SET, inUnit, proposedSet, trackedSetInput } from './trackedSet';

const squat = { exercise: { id: 'squat' } as Exercise };
const set = (setNumber: number, weightKg: number | null, reps: number) =>
  ({ setNumber, weightKg, reps }) as SetLog;

test.each([
  ['the last set', EMPTY_SET, set(2, 62.5, 6), 40, 'kg', '62.5', '6'],
  ['the last set without a weight', EMPTY_SET, set(2, null, 6), 40, 'kg', '', '6'],
  ['the coach, in pounds', EMPTY_SET, undefined, 40, 'lb', '88.2', ''],
  ['nothing that is typed', { ...EMPTY_SET, weight: '70', reps: '5' }, set(1, 60, 8), null, 'kg', '70', '5'],
] as const)('the next set is filled from %s', (_, entered, last, coachKg, unit, weight, reps) => {
  expect(proposedSet(entered, last, coachKg, unit)).toMatchObject({ weight, reps });
});

test('what was typed as kilograms stays as heavy when the member turns out to use pounds', () => {
  expect(inUnit({ ...EMPTY_SET, weight: '60' }, 'kg', 'lb').weight).toBe('132.3');
});

test('a set is sent with a comma read and a minus dropped, its kind and its note, and with nothing that is empty', () => {
  const entered = { ...EMPTY_SET, weight: '-62,5', reps: '8', kind: 'drop', rpe: 9, note: ' slow ' } as const;
  expect(trackedSetInput(squat, [set(3, 60, 8)], entered, 'kg', null)).toEqual({
    exerciseId: 'squat',
    setNumber: 4,
    reps: 8,
    weightKg: 62.5,
    rpe: 9,
    isDropSet: true,
    note: 'slow',
  });
  expect(trackedSetInput(squat, [], { ...EMPTY_SET, reps: '8', note: '  ' }, 'kg', null)).toEqual({
    exerciseId: 'squat',
    setNumber: 1,
    reps: 8,
  });
});

test('a weight that nobody has touched stays the same to the gram', () => {
  const again = { ...EMPTY_SET, weight: '135', reps: '5' };
  expect(trackedSetInput(squat, [set(1, 61.25, 5)], again, 'lb', null).weightKg).toBe(61.25);
  const first = { ...EMPTY_SET, weight: '132.3', reps: '5' };
  expect(trackedSetInput(squat, [], first, 'lb', 60).weightKg).toBe(60);
});
