import type { SessionExercise, SetLog, WorkoutSession } from '../../../../api/workoutSessions';
import type { WorkoutDetail } from '../../../../api/workouts';

export type ExerciseSetGroup = {
  key: string;
  /** Undefined for an exercise that neither the session nor the plan has any more. */
  name: string | undefined;
  sets: SetLog[];
};

type Named = Pick<SessionExercise, 'exercise'>;

const keyOf = ({ exerciseId, workoutExerciseId = '' }: SetLog) => `${exerciseId} ${workoutExerciseId}`;

/**
 * One group for each exercise, or for each place that a routine gives the same one, in the order in which they were begun. The session's own rows come first: the plan
 * may have changed since, and never had what was swapped in or added.
 */
export const exerciseSetGroups = (
  { setLogs, exercises }: Pick<WorkoutSession, 'setLogs'> & { exercises?: readonly Named[] | null },
  workout: { exercises: readonly Pick<WorkoutDetail['exercises'][number], 'exercise'>[] } | undefined,
): ExerciseSetGroup[] => {
  const known = [...(exercises ?? []), ...(workout?.exercises ?? [])];
  return [...new Set(setLogs.map(keyOf))].map((key) => {
    const sets = setLogs.filter((set) => keyOf(set) === key).sort((a, b) => a.setNumber - b.setNumber);
    const name = known.find(({ exercise }) => exercise.id === sets[0]?.exerciseId)?.exercise.name;
    return { key, name, sets };
  });
};
