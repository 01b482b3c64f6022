import type { SetLog } from '../../../api/training/workoutSessions';
import type { SessionExerciseItem } from '../sessionExercises';
import { exerciseActions } from './exerciseActions';

const row = (id: string, more: Partial<SessionExerciseItem> = {}) =>
  ({
    sessionExerciseId: id,
    supersetGroup: null,
    exercise: { id, equipment: 'Dumbbells' },
    ...more,
  }) as SessionExerciseItem;
const barbell = { exercise: { id: 'squat', equipment: 'Barbell' } } as Partial<SessionExerciseItem>;
const planned = row('plan', { sessionExerciseId: null });
const set = { id: 'set' } as SetLog;
const warmUp = { weightKg: 20, reps: 10 };

test.each([
  ['untouched', [row('a'), row('b')], [], 0, 'warmups replace superset notes rest remove'],
  ['with a warm-up logged', [row('a'), row('b')], [set], 0, 'warmups superset notes rest'],
  ['with a working set', [row('a', barbell), row('b')], [set], 1, 'superset notes rest plates'],
  ['in a superset', [row('a', { supersetGroup: 'A' })], [set], 1, 'unsuperset notes rest'],
  ['among linked ones', [row('a'), row('b', { supersetGroup: 'A' })], [set], 1, 'notes rest'],
  ['the only one', [row('a')], [], 0, 'warmups replace notes rest'],
  ['from the plan', [planned, planned], [], 0, 'warmups replace notes rest'],
])('what can be done with an exercise %s', (_, exercises, logged, setsDone, actions) => {
  expect(exerciseActions(exercises, 0, { logged, setsDone }, { warmUps: [] }).join(' ')).toBe(actions);
});

test('warm-ups are not offered twice', () => {
  const actions = exerciseActions([row('a')], 0, { logged: [], setsDone: 0 }, { warmUps: [warmUp] });
  expect(actions).not.toContain('warmups');
});
