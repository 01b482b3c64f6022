import type { TextKey } from '../../../i18n/translate';
import { GOAL_WEIGHT_RANGE_KG } from '../../../lib/measures/measures';
import { kgToDisplay, toStoredKg, type WeightUnit } from '../../../lib/measures/weight';
import { typedKg } from './typedKg';

export const goalWeightText = (targetKg: number | null | undefined, unit: WeightUnit) =>
  targetKg == null ? '' : String(kgToDisplay(targetKg, unit));

/** Null takes the target back, and one that nobody touched isn't sent: read back from pounds, it would be another one. */
export const readGoalWeight = (
  text: string,
  unit: WeightUnit,
  formerKg?: number | null,
): { targetWeightKg?: number | null } | { error: TextKey } => {
  if (text === goalWeightText(formerKg, unit)) return {};
  if (text.trim() === '') return { targetWeightKg: null };
  const kg = typedKg(text, unit);
  const { min, max } = GOAL_WEIGHT_RANGE_KG;
  if (kg >= min && kg <= max) return { targetWeightKg: toStoredKg(kg) };
  return { error: `ui.more.myGoals.goalWeightError${unit === 'lb' ? 'Lb' : 'Kg'}` };
};
