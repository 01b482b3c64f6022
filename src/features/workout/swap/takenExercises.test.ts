import type { Exercise } from '../../../api/training/exercises';
import type { WorkoutSession } from '../../../api/training/workoutSessions';
import type { WorkoutDetail } from '../../../api/training/workouts';
import { takenExercises } from './takenExercises';

const workout = {
  exercises: ['squat', 'press', 'row'].map((id) => ({ id: `${id}-row`, exercise: { id } })),
} as WorkoutDetail;
const session = {
  exercises: ['squat', 'dip'].map((exerciseId) => ({ id: `${exerciseId}-row`, exerciseId })),
} as WorkoutSession;
const swaps = { 'press-row': { id: 'dip' } as Exercise };

test.each([
  ['before the start', undefined, ['dip', 'press', 'row']],
  ['during the workout', session, ['dip']],
])('%s', (_, running, taken) => {
  expect([...takenExercises('squat-row', running, workout, swaps)].sort()).toEqual(taken);
});
