import type { SetLog, WorkoutSession } from '../../../../api/training/workoutSessions';
import { exerciseSetGroups } from './exerciseSetGroups';

const row = (id: string) => ({
  id,
  workoutExerciseId: `plan-${id}`,
  exercise: { id: 'squat', name: 'Squat' },
});
const set = (setNumber: number, workoutExerciseId?: string) =>
  ({ exerciseId: 'squat', setNumber, workoutExerciseId }) as SetLog;

test.each([
  ['stands apart at each of its places', ['a', 'b'], [[1, 2], [1]]],
  ['is one again when a place is taken out', ['a'], [[1, 1, 2]]],
])('an exercise that a routine has twice %s', (_, rows, expected) => {
  const exercises = rows.map(row) as unknown as WorkoutSession['exercises'];
  const setLogs = [set(1, 'plan-a'), set(1, 'plan-b'), set(2)];
  const groups = exerciseSetGroups({ setLogs, exercises }, undefined);
  expect(groups.map(({ sets }) => sets.map(({ setNumber }) => setNumber))).toEqual(expected);
});
