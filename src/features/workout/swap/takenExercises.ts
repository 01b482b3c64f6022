import type { WorkoutSession } from '../../../api/training/workoutSessions';
import type { WorkoutDetail } from '../../../api/training/workouts';
import type { Swaps } from '../swaps';

/**
 * What the other rows of the workout have: an exercise that stood there twice would be ticked off by one set. Before the
 * start, a planned exercise may still come back in place of its swap.
 */
export const takenExercises = (
  rowId: string,
  session: Pick<WorkoutSession, 'exercises'> | undefined,
  workout: Pick<WorkoutDetail, 'exercises'> | undefined,
  swaps: Swaps,
): Set<string> => {
  const taken = session?.exercises
    ? session.exercises.filter(({ id }) => id !== rowId).map(({ exerciseId }) => exerciseId)
    : (workout?.exercises ?? [])
        .filter(({ id }) => id !== rowId)
        .flatMap(({ id, exercise }) => [exercise.id, swaps[id]?.id ?? exercise.id]);
  return new Set(taken);
};
