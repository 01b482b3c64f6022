import { translate } from '../../../i18n/translate';
import { remainingKg, SAME_KG, type WeightGoalProgress } from '../../../lib/measures/weightGoal';

/** How far the member has come, and how far there is to go. */
export const weightGoalText = (progress: WeightGoalProgress) => {
  const change = progress.current - progress.start;
  const left = remainingKg(progress);
  const rest = left
    ? translate('ui.today.today.kgToGo', { value: left.toFixed(1) })
    : translate('ui.today.today.goalReached');
  if (Math.abs(change) < SAME_KG) return rest;
  const value = Math.abs(change).toFixed(1);
  return change < 0
    ? translate('ui.today.today.kgDown', { value, rest })
    : translate('ui.today.today.kgUp', { value, rest });
};
