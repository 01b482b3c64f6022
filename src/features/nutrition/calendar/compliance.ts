import { DEFAULT_TARGETS } from '../../../api/nutrition/normalizeNutritionTargets';

/** How a day's calories compare with the target. */
export type ComplianceBand = 'perfect' | 'close' | 'under' | 'over' | 'inProgress' | 'none';

export const complianceFor = (
  calories: number,
  target = DEFAULT_TARGETS.calories,
): Exclude<ComplianceBand, 'inProgress'> => {
  if (calories <= 0) return 'none';
  const deviation = (calories - target) / target;
  if (Math.abs(deviation) <= 0.1) return 'perfect';
  if (Math.abs(deviation) <= 0.2) return 'close';
  return deviation < 0 ? 'under' : 'over';
};

/** Nobody has eaten too little as long as the day isn't over. */
export const dayCompliance = (calories: number, target: number, isToday: boolean): ComplianceBand => {
  const band = complianceFor(calories, target);
  return isToday && calories < target && (band === 'under' || band === 'close') ? 'inProgress' : band;
};
