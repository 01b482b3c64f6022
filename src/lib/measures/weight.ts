import { roundToHundredths } from '../roundToHundredths';

export type WeightUnit = 'kg' | 'lb';

export const KG_PER_POUND = 0.45359237;

export const kgToDisplay = (kg: number | null, unit: WeightUnit) =>
  Math.round(((kg ?? 0) / (unit === 'lb' ? KG_PER_POUND : 1)) * 10) / 10;

/** Two decimals, one more than is shown: a weight typed in pounds must come back as the same pounds. */
export const toStoredKg = roundToHundredths;

export const displayToKg = (weight: number, unit: WeightUnit) =>
  toStoredKg(weight * (unit === 'lb' ? KG_PER_POUND : 1));
