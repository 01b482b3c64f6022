import type { SetLog } from '../../../api/training/workoutSessions';
import { setValues } from '../queue/setValues';
import { editedTexts, setChange } from './setChange';

const set = (values: Partial<SetLog>): SetLog => ({
  id: 's1',
  loggedAt: '2026-05-04T12:00:00Z',
  ...setValues({ exerciseId: 'squat', setNumber: 1, reps: 8 }),
  ...values,
});
const plank = set({ reps: 0, durationSeconds: 45 });

test.each([
  ['80,5', '8', { reps: 8, weightKg: 80.5 }],
  [' ', '8 reps', { reps: 8, weightKg: null }],
  ['0', '12', { reps: 12, weightKg: 0 }],
  ['-5', '8', 'weightError'],
  ['heavy', '8', 'weightError'],
  ['heavy', '0', 'repsError'],
] as const)('%s kg and %s repetitions', (weight, amount, expected) =>
  expect(setChange(set({ weightKg: 60 }), { weight, amount }, 'kg')).toEqual(expected),
);

test('a timed set keeps its repetitions', () => {
  expect(setChange(plank, { weight: '', amount: '60' }, 'kg')).toEqual({
    durationSeconds: 60,
    weightKg: null,
  });
  expect(setChange(plank, { weight: '', amount: '' }, 'kg')).toBe('secondsError');
});

test('pounds are stored in kilograms, and a weight that was not touched stays as it was', () => {
  const texts = editedTexts(set({ weightKg: 61.25 }), 'lb');
  expect(texts).toEqual({ weight: '135', amount: '8' });
  const change = (weight: string) => setChange(set({ weightKg: 61.25 }), { weight, amount: '9' }, 'lb');
  expect(change('135')).toEqual({ reps: 9, weightKg: 61.25 });
  expect(change('140')).toEqual({ reps: 9, weightKg: 63.5 });
});
