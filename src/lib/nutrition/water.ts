import { type DisplayUnits, mlToOz } from '../measures/measures';
import { roundToHundredths } from '../roundToHundredths';

/** Water is logged and summed in whole glasses. */
export const ML_PER_GLASS = 250;
export const WATER_GOAL_GLASSES = 8;
/** What one tap adds, the usual first. */
export const WATER_QUICK_ADD_GLASSES = [1, 2] as const;

/** The amount that so many glasses hold. It is converted as a whole: two glasses are 17 oz, one is 8. */
export const waterTotalText = (glasses: number, unit: DisplayUnits['water']) => {
  const ml = glasses * ML_PER_GLASS;
  return unit === 'oz' ? `${Math.round(mlToOz(ml))} oz` : `${roundToHundredths(ml / 1000)} L`;
};
