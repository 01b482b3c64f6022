import type { FoodEstimateItem } from '../../../api/nutrition/foodEstimates';
import type { TextKey } from '../../../i18n/translate';
import { type PortionUnit, UNIT_GRAMS } from '../../../lib/nutrition/portionUnits';
import { roundToHundredths } from '../../../lib/roundToHundredths';
import { truncateText } from '../../../lib/truncateText';
import { readGrouped } from '../../../lib/typedNumbers';

/** What the member types about a food, as it stands in the fields. */
export type ManualFoodTexts = {
  name: string;
  amount: string;
  grams: string;
  calories: string;
  protein: string;
  carbs: string;
  fat: string;
  fibre: string;
};

export const EMPTY_FOOD: ManualFoodTexts = {
  name: '',
  amount: '100',
  grams: '',
  calories: '',
  protein: '',
  carbs: '',
  fat: '',
  fibre: '',
};

/** A number of 0 or more, with a comma or a point; null for anything else. */
export const parseNumber = (text: string) => {
  const value = text.trim() === '' ? Number.NaN : readGrouped(text);
  return Number.isFinite(value) && value >= 0 ? value : null;
};

/** What the amount weighs when the member doesn't say. */
export const usualGrams = (texts: ManualFoodTexts, unit: PortionUnit) => {
  const amount = parseNumber(texts.amount);
  const perUnit = UNIT_GRAMS[unit];
  return amount === null || perUnit === null ? null : perUnit * amount;
};

const isWithin = (value: number | null, most: number): value is number =>
  value !== null && value > 0 && value <= most;

/** The food, or what keeps it from being one; without a name, nothing needs to be said yet. */
export const manualFood = (
  texts: ManualFoodTexts,
  unit: PortionUnit,
): { food?: FoodEstimateItem; faultKey?: TextKey } => {
  const name = texts.name.trim();
  if (!name) return {};
  const isMeasured = unit === 'g' || unit === 'ml';
  const amount = parseNumber(texts.amount);
  if (!isWithin(amount, isMeasured ? 5000 : 50)) {
    return { faultKey: 'ui.components.addFoodSheet.needAmount' };
  }
  const grams = isMeasured ? amount : (parseNumber(texts.grams) ?? usualGrams(texts, unit));
  if (!isWithin(grams, 5000)) return { faultKey: 'ui.components.addFoodSheet.needGrams' };
  const calories = parseNumber(texts.calories);
  if (calories === null || calories > 5000) return { faultKey: 'ui.components.addFoodSheet.needCalories' };
  const [protein, carbs, fat] = [texts.protein, texts.carbs, texts.fat].map(
    (text) => parseNumber(text) ?? 0,
  ) as [number, number, number];
  const fibre = parseNumber(texts.fibre);
  if (protein > 500 || carbs > 1000 || fat > 500 || (fibre ?? 0) > 200) {
    return { faultKey: 'ui.components.addFoodSheet.tooLarge' };
  }
  return {
    food: {
      name: truncateText(name, 80),
      amount,
      unit,
      grams: Math.round(grams),
      calories: Math.round(calories),
      proteinG: Math.round(protein),
      carbsG: Math.round(carbs),
      fatG: Math.round(fat),
      ...(fibre !== null && { fiberG: roundToHundredths(fibre) }),
      added: 'manual',
    },
  };
};
