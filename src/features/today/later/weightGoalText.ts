import type { WayToGoal, WeightGoal } from '../../../api/progress/progress';
import { translate } from '../../../i18n/translate';
import type { Measures } from '../../../lib/measures/measures';

/** How far the member has come, and how far there is to go. */
export const weightGoalText = (
  { startWeightKg, currentWeightKg, remainingKg }: WeightGoal & WayToGoal,
  { wt, wtUnit: unit }: Measures,
) => {
  const rest = remainingKg
    ? translate('ui.today.today.weightToGo', { value: wt(remainingKg).toFixed(1), unit })
    : translate('ui.today.today.goalReached');
  const change = wt(currentWeightKg - startWeightKg);
  if (!change) return rest;
  const value = Math.abs(change).toFixed(1);
  return change < 0
    ? translate('ui.today.today.weightDown', { value, unit, rest })
    : translate('ui.today.today.weightUp', { value, unit, rest });
};
