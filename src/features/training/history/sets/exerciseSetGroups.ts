import type { SetLog, WorkoutSession } from '../../../../api/training/workoutSessions';
import type { WorkoutDetail } from '../../../../api/training/workouts';
import { groupBy } from '../../../../lib/groupBy';
import { buildSessionExerciseList, setsOfExercise } from '../../../workout/sessionExercises';

export type ExerciseSetGroup = {
  key: string;
  /** Undefined for an exercise that neither the session nor the plan has any more. */
  name: string | undefined;
  sets: SetLog[];
};

/**
 * One group for each exercise, or for each place that a routine gives the same one, in the order in which they were
 * begun. The session's own rows come first: the plan may have changed since, and never had what was swapped in or added.
 */
export const exerciseSetGroups = (
  { setLogs, exercises }: Pick<WorkoutSession, 'setLogs' | 'exercises'>,
  workout: { exercises: readonly Pick<WorkoutDetail['exercises'][number], 'exercise'>[] } | undefined,
): ExerciseSetGroup[] => {
  const rows = buildSessionExerciseList(null, { exercises }, {});
  const groups = groupBy(
    setLogs,
    (set) => `${set.exerciseId} ${rows.findIndex((row) => setsOfExercise([set], row).length > 0)}`,
  );
  const known = [...rows, ...(workout?.exercises ?? [])];
  return [...groups].map(([key, sets]) => ({
    key,
    name: known.find(({ exercise }) => exercise.id === sets[0]?.exerciseId)?.exercise.name,
    sets: sets.sort((a, b) => a.setNumber - b.setNumber),
  }));
};
