import type { FoodEstimateItem } from '../../../api/nutrition/foodEstimates';
import { type TextKey, translate } from '../../../i18n/translate';
import { type PortionUnit, UNIT_GRAMS } from '../../../lib/nutrition/portionUnits';
import { roundToHundredths } from '../../../lib/roundToHundredths';

type HouseholdUnit = Exclude<PortionUnit, 'g' | 'ml'>;

export type Portion = Pick<FoodEstimateItem, 'amount' | 'unit'>;

const CHIP_KEYS: Record<Exclude<PortionUnit, 'ml'>, TextKey> = {
  katori: 'ui.lib.indianPortions.chipKatori',
  bowl: 'ui.lib.indianPortions.chipBowl',
  cup: 'ui.lib.indianPortions.chipCup',
  glass: 'ui.lib.indianPortions.chipGlass',
  tbsp: 'ui.lib.indianPortions.chipTablespoon',
  tsp: 'ui.lib.indianPortions.chipTeaspoon',
  roti: 'ui.lib.indianPortions.chipRoti',
  piece: 'ui.lib.indianPortions.chipPiece',
  slice: 'ui.lib.indianPortions.chipSlice',
  g: 'ui.lib.indianPortions.chipGrams',
};

const AMOUNT_KEYS: Record<HouseholdUnit, TextKey> = {
  katori: 'ui.lib.indianPortions.amountKatori',
  bowl: 'ui.lib.indianPortions.amountBowl',
  cup: 'ui.lib.indianPortions.amountCup',
  glass: 'ui.lib.indianPortions.amountGlass',
  tbsp: 'ui.lib.indianPortions.amountTbsp',
  tsp: 'ui.lib.indianPortions.amountTsp',
  roti: 'ui.lib.indianPortions.amountRoti',
  piece: 'ui.lib.indianPortions.amountPiece',
  slice: 'ui.lib.indianPortions.amountSlice',
};

const QUARTERS = ['', '¼', '½', '¾'];
const LEAST = 1e-9;

const isUnit = (unit: string | undefined): unit is PortionUnit =>
  unit !== undefined && Object.hasOwn(UNIT_GRAMS, unit);
const isMeasured = (unit: string): unit is 'g' | 'ml' => unit === 'g' || unit === 'ml';

/** A unit that the app doesn't know counts as a piece. */
export const asUnit = (unit: string | undefined): PortionUnit => (isUnit(unit) ? unit : 'piece');

export const unitLabel = (unit: PortionUnit) => (unit === 'ml' ? 'ml' : translate(CHIP_KEYS[unit]));

/** By how much one tap changes an amount, and which amounts are one tap away. */
const tapsOf = (unit: string) => {
  if (isMeasured(unit)) return { step: 10, quick: [50, 100, 150, 200] };
  return ['roti', 'piece', 'slice', 'tbsp', 'tsp'].includes(unit)
    ? { step: 1, quick: [1, 2, 3] }
    : { step: 0.5, quick: [0.5, 1, 1.5, 2] };
};
export const stepFor = (unit: string) => tapsOf(unit).step;
export const quickAmounts = (unit: string) => tapsOf(unit).quick;

/** Two amounts that read alike. */
export const isSameAmount = (one: number, other: number) => Math.abs(one - other) < 0.000001;

/** The units in which somebody would measure this food. */
export const unitOptions = (item: Portion): PortionUnit[] => {
  const unit = asUnit(item.unit);
  if (unit === 'roti' || unit === 'piece' || unit === 'slice') return [unit, 'g'];
  if (unit === 'glass' || unit === 'ml') return ['glass', 'cup', 'ml'];
  return ['katori', 'bowl', 'cup', 'tbsp', 'g'];
};

/** Household units go by quarters: 1½. */
export const formatAmount = (amount: number, unit: string) => {
  if (isMeasured(unit)) return String(Math.round(amount));
  const whole = Math.floor(amount + LEAST);
  const quarters = Math.round((amount - whole) * 4);
  if (quarters === 4) return String(whole + 1);
  return `${whole || !quarters ? whole : ''}${QUARTERS[quarters]}`;
};

export const portionText = (amount: number, unit: string) => {
  const shown = formatAmount(amount, unit);
  // Half a bowl is still a bowl.
  return isUnit(unit) && !isMeasured(unit)
    ? translate(AMOUNT_KEYS[unit], { count: Math.max(1, amount), amount: shown })
    : `${shown} ${unit}`;
};

/** For a small button: "½ katori", "1½ cup", with the unit as it stands for one, or the number alone where that says enough. */
export const shortPortion = (amount: number, unit: PortionUnit) => {
  const shown = formatAmount(amount, unit);
  return unit === 'katori' || unit === 'cup' || unit === 'bowl'
    ? translate(AMOUNT_KEYS[unit], { count: 1, amount: shown })
    : shown;
};

/** What is filled, and not counted or weighed. */
const VESSELS = ['katori', 'bowl', 'cup', 'glass', 'tbsp', 'tsp'];

/** Of the food's own unit: a big roti stays big. */
const ownGramsPerUnit = ({ amount, grams }: FoodEstimateItem) => grams / Math.max(amount, LEAST);

const gramsPerUnit = (item: FoodEstimateItem, unit: string) => {
  const usual = isUnit(unit) ? UNIT_GRAMS[unit] : null;
  const own = asUnit(item.unit);
  if (usual === null || (unit === own && item.amount > 0)) return ownGramsPerUnit(item);
  // A katori of puffed seeds weighs 12 g instead of 150: a bowl of them is as light.
  const isFilled = VESSELS.includes(unit) && VESSELS.includes(own) && item.amount > 0 && item.grams > 0;
  return isFilled ? (usual * ownGramsPerUnit(item)) / (UNIT_GRAMS[own] ?? 1) : usual;
};

export const gramsFor = (item: FoodEstimateItem, { amount, unit }: Portion) =>
  gramsPerUnit(item, unit) * amount;

/** How much of a unit weighs as much as the food, or as much as told; at least one step. */
export const convertAmount = (item: FoodEstimateItem, unit: PortionUnit, grams = item.grams) => {
  // Of a food without any weight, no number of pieces weighs anything.
  const amount = grams / gramsPerUnit(item, unit) || 0;
  if (isMeasured(unit)) return Math.max(1, Math.round(amount));
  const step = stepFor(unit);
  return Math.max(step, Math.round(amount / step) * step);
};

/** The food in another portion. Callers always scale the food as estimated: roundings would add up otherwise. */
export const rescale = (item: FoodEstimateItem, portion: Portion): FoodEstimateItem => {
  const grams = gramsFor(item, portion);
  const factor = item.grams > 0 ? grams / item.grams : 0;
  const scaled = ({ calories, proteinG, carbsG, fatG }: FoodEstimateItem | NonNullable<typeof item.alt>) => ({
    calories: Math.round(calories * factor),
    proteinG: Math.round(proteinG * factor),
    carbsG: Math.round(carbsG * factor),
    fatG: Math.round(fatG * factor),
  });
  const { fiberG, micros, alt } = item;
  return {
    ...item,
    ...scaled(item),
    amount: portion.amount,
    unit: portion.unit,
    grams: Math.round(grams),
    ...(typeof fiberG === 'number' && { fiberG: roundToHundredths(fiberG * factor) }),
    ...(micros && {
      micros: Object.fromEntries(
        Object.entries(micros).map(([key, amount]) => [key, roundToHundredths((amount ?? 0) * factor)]),
      ),
    }),
    ...(alt && { alt: { ...alt, ...scaled(alt) } }),
  };
};
