import { KG_PER_POUND, type WeightUnit } from '../../../lib/measures/weight';
import { formatWeight } from '../workoutMaths';

/** The first one is what most gyms have. */
export const BARS: Record<WeightUnit, readonly number[]> = { kg: [20, 15, 10], lb: [45, 35, 25] };
/** The heaviest first. */
export const PLATES: Record<WeightUnit, readonly number[]> = {
  kg: [25, 20, 15, 10, 5, 2.5, 1.25],
  lb: [45, 35, 25, 10, 5, 2.5],
};

/** Nobody lifts more; beyond it a slip of the finger would load thousands of plates. */
const HEAVIEST = 2000;

export type PlateLoad = {
  /** The plates of one side, the heaviest first. */
  perSide: number[];
  /** Bar and plates together. */
  loaded: number;
  exact: boolean;
};

const toGrams = (value: number) => Math.round(value * 1000) / 1000;

/**
 * The most that can be loaded without going over the target, each kind of plate as often as it takes; null for less
 * than the bar. All in one unit.
 */
export const plateLoad = (target: number, bar: number, plates: readonly number[]): PlateLoad | null => {
  if (!(target >= bar)) return null;
  let left = toGrams((Math.min(target, HEAVIEST) - bar) / 2);
  const perSide: number[] = [];
  for (const plate of [...plates].sort((a, b) => b - a)) {
    while (left + 1e-9 >= plate) {
      perSide.push(plate);
      left = toGrams(left - plate);
    }
  }
  const load = bar + 2 * perSide.reduce((sum, plate) => sum + plate, 0);
  return { perSide, loaded: Math.round(load * 100) / 100, exact: Math.abs(load - target) < 1e-6 };
};

/** What is typed in one unit as it reads in the other, to the nearest half. */
export const inOtherUnit = (weight: number, unit: WeightUnit): string => {
  if (!(weight > 0)) return '';
  const converted = unit === 'lb' ? weight / KG_PER_POUND : weight * KG_PER_POUND;
  return formatWeight(Math.round(converted * 2) / 2);
};
