import { readDecimal, readWhole } from '../../../lib/typedNumbers';
import { formatWeight } from '../workoutMaths';

export const WEIGHT_STEP_KG = 2.5;

/** An empty field counts as no weight, and no weight is an empty field. */
export const steppedWeight = (text: string, step: number): string => {
  const weight = Math.max(0, (readDecimal(text) ?? 0) + step);
  return weight > 0 ? formatWeight(weight) : '';
};

export const steppedReps = (text: string, step: number): string =>
  String(Math.max(1, readWhole(text) + step));
