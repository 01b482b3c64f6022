import { lbToKg } from '../../../lib/measures/measures';
import type { WeightUnit } from '../../../lib/measures/weight';
import { readDecimal } from '../../../lib/typedNumbers';

/** A weight as it was typed in this unit; NaN where that is no number. */
export const typedKg = (text: string, unit: WeightUnit) => {
  const typed = readDecimal(text) ?? Number.NaN;
  return unit === 'lb' ? lbToKg(typed) : typed;
};
