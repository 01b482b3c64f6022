import type { TextKey } from '../../../i18n/translate';
import { kgToDisplay, toStoredKg, type WeightUnit } from '../../../lib/measures/weight';
import { typedKg } from './typedKg';

const MIN_KG = 20;
const MAX_KG = 400;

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
  if (kg >= MIN_KG && kg <= MAX_KG) return { targetWeightKg: toStoredKg(kg) };
  return { error: `ui.more.myGoals.goalWeightError${unit === 'lb' ? 'Lb' : 'Kg'}` };
};
