import { useTranslate } from '../../../i18n/useTranslate';
import { readDecimal } from '../../../lib/typedNumbers';
import { showNotice } from '../../../ui/dialogs/showNotice';
import type { SessionExerciseItem } from '../sessionExercises';
import { formatWeight, loadingStepKg, warmUpSets } from '../workoutMaths';
import type { SetEntry } from './setEntry';
import type { SetTableView } from './setTable';

export type WarmUps = {
  item: SessionExerciseItem;
  view: SetTableView;
  entry: SetEntry;
  onChange: (entry: SetEntry) => void;
};

/** Plans warm-ups that lead to the weight in the row, or says why there are none. */
export const useWarmUps = ({ item, view, entry, onChange }: WarmUps) => {
  const translate = useTranslate();
  return () => {
    const weightKg = readDecimal(view.next.weight) ?? 0;
    if (!(weightKg > 0)) {
      showNotice(
        translate('ui.train.activeWorkout.needWeightTitle'),
        translate('ui.train.activeWorkout.needWeightBody'),
      );
      return;
    }
    const warmUps = warmUpSets(weightKg, loadingStepKg(item.exercise.equipment));
    if (warmUps.length > 0) onChange({ ...entry, warmUps, warmUpBaseKg: weightKg });
    else {
      showNotice(
        translate('ui.train.activeWorkout.noWarmupsTitle'),
        translate('ui.train.activeWorkout.noWarmupsBody', { weight: formatWeight(weightKg) }),
      );
    }
  };
};
