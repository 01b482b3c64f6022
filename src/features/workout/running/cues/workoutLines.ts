import type { translate as Translate } from '../../../../i18n/translate';
import { isTimed, targetText } from '../../exerciseTargets';
import type { SessionExerciseItem } from '../../sessionExercises';
import type { SetTableView } from '../../sets/setTable';
import { formatWeight } from '../../workoutMaths';

type Translator = typeof Translate;
type Standing = Pick<SetTableView, 'next' | 'lastStraight'>;

/** Where the member stands in the planned sets. */
export const setLine = ({ targetSets }: SessionExerciseItem, { next }: Standing, translate: Translator) =>
  next.number > targetSets
    ? translate('ui.train.activeWorkout.allSetsDone')
    : translate('ui.train.activeWorkout.setOf', { number: next.number, total: targetSets });

/** What to do next, for a member who looks at the locked phone. */
export const nextLine = (
  item: SessionExerciseItem,
  { lastStraight }: Pick<Standing, 'lastStraight'>,
  translate: Translator,
) => {
  if (typeof lastStraight?.weightKg === 'number') {
    return translate('ui.train.activeWorkout.nextWeightReps', {
      weight: formatWeight(lastStraight.weightKg),
      reps: lastStraight.reps,
    });
  }
  return isTimed(item)
    ? targetText(item, translate)
    : translate('ui.train.activeWorkout.nextReps', { count: item.targetReps });
};

export const spokenExercise = (item: SessionExerciseItem, translate: Translator) =>
  translate('ui.train.activeWorkout.spokenExercise', {
    name: item.exercise.name,
    sets: translate('ui.train.activeWorkout.spokenSets', { count: item.targetSets }),
    reps: isTimed(item) ? targetText(item, translate) : item.targetReps,
  });
