import type { FoodEstimateItem } from '../../../src/api/nutrition/foodEstimates';
import type { HouseholdUnit } from '../../content/foods/ingredient';
import { scaled } from '../composition';
import type { Food } from './foodTable';
import type { SpokenUnit } from './spokenWords';

/** How much somebody said they had, as far as they did. */
export type Measure = {
  amount?: number;
  unit?: SpokenUnit;
  /** Of a big or small one, compared with a usual one. */
  size?: number;
  /** The weight, where it was given beside a household measure. */
  grams?: number;
};

const VOLUMES: Partial<Record<HouseholdUnit, number>> = {
  katori: 150,
  bowl: 250,
  cup: 150,
  glass: 250,
  tbsp: 15,
  tsp: 5,
  ml: 1,
};
const COUNTED: HouseholdUnit[] = ['piece', 'slice', 'roti'];
/** In millilitres. A peg is a small or a large one, of 30 or 60. */
const DRINKS: Partial<Record<SpokenUnit, number>> = { can: 330, peg: 45, shot: 30 };
/** Of a katori filled with small pieces, half is air. */
const LOOSE = { density: 0.5, largest: 100 };
const HANDFUL_G = 30;
/** In grams: "12 grapes" are counted one by one, though they are mostly had by the katori. */
const SMALL_PIECE = 20;
/** Nobody has so many katori: without a unit, it's grams. */
const SURELY_GRAMS = 30;

export const firstUnitOf = ({ units }: Food) => Object.keys(units)[0] as HouseholdUnit;

export const isCounted = (food: Food) => COUNTED.includes(firstUnitOf(food));

/** Light foods fill a katori with fewer grams, and so they do a bowl; a heaped katori is no heaped bowl. */
const densityOf = ({ units }: Food) => {
  const unit = (Object.keys(VOLUMES) as HouseholdUnit[]).find((each) => units[each]);
  if (unit) return Math.min(1, units[unit]! / VOLUMES[unit]!);
  return (units.piece ?? LOOSE.largest) < LOOSE.largest ? LOOSE.density : 1;
};

type Portion = { amount: number; unit: HouseholdUnit; grams: number };

const portionOf = (food: Food, { amount, unit, size = 1 }: Measure): Portion => {
  const own = firstUnitOf(food);
  const times = (count: number, as: HouseholdUnit) => ({
    amount: count,
    unit: as,
    grams: count * size * (food.units[as] ?? VOLUMES[as]! * densityOf(food)),
  });
  const usual = food.usual ?? 1;
  const count = amount ?? 1;
  const { whole } = food;
  const wholeOnes = (ones: number): Portion => ({
    amount: Math.round(ones * size * whole!),
    unit: 'g',
    grams: ones * size * whole!,
  });
  switch (unit) {
    case 'whole':
      return whole ? wholeOnes(count) : times(count * usual, own);
    case undefined:
      // "2 tandoori chicken" are two pieces, half a one is of a whole.
      if (whole && amount !== undefined && (!isCounted(food) || own === 'slice' || count < 1))
        return wholeOnes(count);
      if (count > 1 && (food.units.piece ?? Number.POSITIVE_INFINITY) <= SMALL_PIECE) {
        return times(count, 'piece');
      }
      // "Sugar 140" is of the blood.
      if (count >= SURELY_GRAMS && (own === 'tsp' || own === 'tbsp')) return times(Number.NaN, own);
      if (!isCounted(food) && count >= SURELY_GRAMS) return { amount: count, unit: 'g', grams: count };
      return times(amount ?? (size === 1 ? usual : 1), own);
    case 'g':
      return { amount: count, unit, grams: count };
    case 'kg':
      return { amount: count * 1000, unit: 'g', grams: count * 1000 };
    case 'ml':
      return times(count, unit);
    case 'l':
      return times(count * 1000, 'ml');
    case 'handful': {
      const grams = count * Math.min(HANDFUL_G, 75 * densityOf(food));
      return { amount: Math.round(grams), unit: 'g', grams };
    }
    // Sugar and ghee are taken with a small one.
    case 'spoon':
      return times(count, own === 'tsp' ? 'tsp' : 'tbsp');
    case 'can':
    case 'peg':
    case 'shot':
      return times(count * DRINKS[unit]!, 'ml');
    case 'packet':
      return inPackets(food, count) ?? times(count * usual, own);
    case 'serving':
      return times(count * usual, own);
    case 'plate':
      return isCounted(food) ? times(count * usual, own) : times(count, 'bowl');
    case 'piece':
    case 'slice':
    case 'roti':
      // Nobody can tell how much a piece of dal is.
      if (!COUNTED.some((each) => food.units[each])) return times(Number.NaN, own);
      return times(count, COUNTED.find((each) => each === unit && food.units[each]) ?? own);
    default:
      return times(count, unit);
  }
};

/** In pieces, where it holds some. */
const inPackets = ({ packet, units }: Food, count: number): Portion | undefined => {
  if (!packet) return undefined;
  const grams = count * packet;
  const pieces = grams / (units.piece ?? Number.POSITIVE_INFINITY);
  return pieces >= 1
    ? { amount: Math.round(pieces), unit: 'piece', grams }
    : { amount: grams, unit: 'g', grams };
};

const toHundredth = (value: number) => Math.round(value * 100) / 100;

/** Null for an amount that nobody eats at once. */
export const measured = (food: Food, measure: Measure): FoodEstimateItem | null => {
  const { amount, unit, grams: usualGrams } = portionOf(food, measure);
  const grams = Math.round(measure.grams ?? usualGrams);
  if (!(grams >= 1 && grams <= 5000)) return null;
  const { calories, proteinG, carbsG, fatG, fiberG, micros } = scaled(food.per100g, grams / 100);
  return {
    name: food.name,
    amount: toHundredth(amount),
    unit,
    grams,
    calories: Math.round(calories),
    proteinG: Math.round(proteinG),
    carbsG: Math.round(carbsG),
    fatG: Math.round(fatG),
    fiberG: toHundredth(fiberG),
    ...(micros && {
      micros: Object.fromEntries(Object.entries(micros).map(([name, value]) => [name, toHundredth(value)])),
    }),
  };
};
