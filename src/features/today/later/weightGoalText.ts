import { translate } from '../../../i18n/translate';
import { SAME_KG, type WeightGoalProgress } from '../../../lib/measures/weightGoal';

/** How far the member has come, and how far there is to go. */
export const weightGoalText = ({ start, current, target }: WeightGoalProgress) => {
  const change = current - start;
  const left = Math.abs(target - current);
  const way = target - start;
  // Who aimed for 70 kg and weighs 69 has no kilogram to go.
  const passed = Math.abs(way) >= SAME_KG && way * (current - target) > 0;
  const rest =
    left < SAME_KG || passed
      ? translate('ui.today.today.goalReached')
      : translate('ui.today.today.kgToGo', { value: left.toFixed(1) });
  if (Math.abs(change) < SAME_KG) return rest;
  const value = Math.abs(change).toFixed(1);
  return change < 0
    ? translate('ui.today.today.kgDown', { value, rest })
    : translate('ui.today.today.kgUp', { value, rest });
};
