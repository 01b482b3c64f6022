import type { TextKey } from '../../../i18n/translate';
import { kgToDisplay, type WeightUnit } from '../../../lib/measures/weight';
import { toTenths } from '../../../lib/toTenths';
import { typedKg } from './typedKg';

const MIN_KG = 20;
const MAX_KG = 400;

export const goalWeightText = (targetKg: number | null | undefined, unit: WeightUnit) =>
  targetKg == null ? '' : String(kgToDisplay(targetKg, unit));

/** Null takes the target back. */
export const readGoalWeight = (
  text: string,
  unit: WeightUnit,
): { targetWeightKg: number | null } | { error: TextKey } => {
  if (text.trim() === '') return { targetWeightKg: null };
  const kg = typedKg(text, unit);
  if (kg >= MIN_KG && kg <= MAX_KG) return { targetWeightKg: toTenths(kg) };
  return { error: `ui.more.myGoals.goalWeightError${unit === 'lb' ? 'Lb' : 'Kg'}` };
};
