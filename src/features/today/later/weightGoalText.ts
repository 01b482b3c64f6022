import type { WayToGoal, WeightGoal } from '../../../api/progress/progress';
import { translate } from '../../../i18n/translate';
import { toTenths } from '../../../lib/toTenths';

/** How far the member has come, and how far there is to go. */
export const weightGoalText = ({ startWeightKg, currentWeightKg, remainingKg }: WeightGoal & WayToGoal) => {
  const rest = remainingKg
    ? translate('ui.today.today.kgToGo', { value: remainingKg.toFixed(1) })
    : translate('ui.today.today.goalReached');
  const change = toTenths(currentWeightKg - startWeightKg);
  if (!change) return rest;
  const value = Math.abs(change).toFixed(1);
  return change < 0
    ? translate('ui.today.today.kgDown', { value, rest })
    : translate('ui.today.today.kgUp', { value, rest });
};
