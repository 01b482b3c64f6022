import type { SessionExerciseItem } from '../sessionExercises';
import type { SetEntry } from '../sets/setEntry';
import type { SetTableView } from '../sets/setTable';
import { isBarbell } from '../workoutMaths';

export type ExerciseAction =
  'warmups' | 'replace' | 'superset' | 'unsuperset' | 'notes' | 'rest' | 'plates' | 'remove';

/** The places of what the current exercise can be done in turns with. */
export const supersetCandidates = (
  exercises: readonly Pick<SessionExerciseItem, 'supersetGroup' | 'sessionExerciseId'>[],
  current: number,
): number[] =>
  [...exercises.keys()].filter((place) => {
    const row = exercises[place];
    return place !== current && row?.sessionExerciseId && !row.supersetGroup;
  });

/** What can be done with the current exercise, in the order of the menu. */
export const exerciseActions = (
  exercises: readonly SessionExerciseItem[],
  current: number,
  { logged, setsDone }: Pick<SetTableView, 'logged' | 'setsDone'>,
  { warmUps }: Pick<SetEntry, 'warmUps'>,
): ExerciseAction[] => {
  const item = exercises[current];
  if (!item) return [];
  const hasRow = item.sessionExerciseId !== null;
  const hasSets = logged.length > 0;
  const isOffered: Record<ExerciseAction, boolean> = {
    warmups: setsDone === 0 && warmUps.length === 0,
    replace: !hasSets,
    superset: hasRow && !item.supersetGroup && supersetCandidates(exercises, current).length > 0,
    unsuperset: hasRow && !!item.supersetGroup,
    notes: true,
    rest: true,
    plates: isBarbell(item.exercise.equipment),
    remove: hasRow && !hasSets && exercises.length > 1,
  };
  return (Object.keys(isOffered) as ExerciseAction[]).filter((action) => isOffered[action]);
};
