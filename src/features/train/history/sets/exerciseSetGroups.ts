import type { SessionExercise, SetLog, WorkoutSession } from '../../../../api/workoutSessions';
import type { WorkoutDetail } from '../../../../api/workouts';
import { setLogsFor } from '../../../workout/queue/queuedSession';

export type ExerciseSetGroup = {
  exerciseId: string;
  /** Undefined for an exercise that neither the session nor the plan has any more. */
  name: string | undefined;
  sets: SetLog[];
};

type Named = Pick<SessionExercise, 'exercise'>;

/**
 * One group for each exercise, in the order in which they were begun. The session's own rows come first: the plan
 * may have changed since, and never had what was swapped in or added.
 */
export const exerciseSetGroups = (
  { setLogs, exercises }: Pick<WorkoutSession, 'setLogs'> & { exercises?: readonly Named[] | null },
  workout: { exercises: readonly Pick<WorkoutDetail['exercises'][number], 'exercise'>[] } | undefined,
): ExerciseSetGroup[] => {
  const known = [...(exercises ?? []), ...(workout?.exercises ?? [])];
  return [...new Set(setLogs.map(({ exerciseId }) => exerciseId))].map((exerciseId) => ({
    exerciseId,
    name: known.find(({ exercise }) => exercise.id === exerciseId)?.exercise.name,
    sets: setLogsFor(setLogs, exerciseId),
  }));
};
