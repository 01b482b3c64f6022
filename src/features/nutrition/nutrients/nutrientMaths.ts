import type { FoodEstimateItem, Micros } from '../../../api/nutrition/foodEstimates';
import type { Macros } from '../../../api/nutrition/mealLogs';
import { roundToHundredths } from '../../../lib/roundToHundredths';
import { truncateText } from '../../../lib/truncateText';

/** Totals of a meal or a day. What no food has a figure for is null, not 0. */
export type Nutrients = Macros & { fiberG: number | null; micros: Micros | null };

export type MealNutrients = Nutrients & {
  /** How many of the foods came with vitamins or minerals. */
  foodsWithMicros: number;
  foodCount: number;
};

/** What the member takes a food of an estimate for: as estimated, the other thing it may be, or not eaten. */
export type FoodChoice = 'main' | 'alt' | 'removed';

export type ResolvedFood = Omit<FoodEstimateItem, 'alt'>;

const MAX_NAME_LENGTH = 80;
/** Of a single food, which is named and not told of. */
export const MAX_DESCRIPTION_LENGTH = 120;

/** The smaller an amount, the more of its decimals matter. */
export const formatNutrientAmount = (amount: number) => {
  if (amount < 1) return String(roundToHundredths(amount));
  return String(amount < 10 ? Math.round(amount * 10) / 10 : Math.round(amount));
};

export const percentOfDaily = (amount: number, dailyValue: number) => Math.round((amount / dailyValue) * 100);

export const mealNutrients = (foods: readonly ResolvedFood[]): MealNutrients => {
  const total: MealNutrients = {
    calories: 0,
    proteinG: 0,
    carbsG: 0,
    fatG: 0,
    fiberG: null,
    micros: null,
    foodsWithMicros: 0,
    foodCount: foods.length,
  };
  for (const food of foods) {
    total.calories += food.calories;
    total.proteinG += food.proteinG;
    total.carbsG += food.carbsG;
    total.fatG += food.fatG;
    if (typeof food.fiberG === 'number') total.fiberG = roundToHundredths((total.fiberG ?? 0) + food.fiberG);
    const micros = Object.entries(food.micros ?? {});
    if (micros.length > 0) total.foodsWithMicros += 1;
    for (const [key, amount] of micros) {
      if (typeof amount !== 'number') continue;
      total.micros ??= {};
      total.micros[key] = roundToHundredths((total.micros[key] ?? 0) + amount);
    }
  }
  return total;
};

/** The foods to log. The other thing that a food may be comes without fibre, vitamins and minerals. */
export const resolveItems = (
  items: readonly FoodEstimateItem[],
  choices: readonly FoodChoice[],
): ResolvedFood[] =>
  items.flatMap(({ alt, fiberG, micros, ...food }, index) => {
    const choice = choices[index] ?? 'main';
    if (choice === 'removed') return [];
    if (choice === 'alt' && alt) {
      const { question, ...other } = alt;
      return [{ ...food, ...other }];
    }
    return [{ ...food, ...(typeof fiberG === 'number' && { fiberG }), ...(micros && { micros }) }];
  });

/** A food under its right name, with the figures it had or with those of a fresh estimate. */
export const renamedFood = (
  { alt, ...food }: FoodEstimateItem,
  newName: string,
  replacement?: FoodEstimateItem,
): ResolvedFood => {
  const name = truncateText(newName.trim(), MAX_NAME_LENGTH);
  if (!replacement) return { ...food, name };
  const { alt: _, added, ...estimated } = replacement;
  return { ...estimated, name, ...(food.added && { added: 'ai' as const }) };
};

/** Asks for the portion on the screen, and gives the weight with units that weigh differently for everybody. */
export const renameDescription = (name: string, { amount, unit, grams }: FoodEstimateItem) => {
  const portion = `${roundToHundredths(amount)} ${unit}`;
  const weight = unit === 'g' || unit === 'ml' ? '' : ` (about ${grams} g)`;
  const room = Math.max(1, MAX_DESCRIPTION_LENGTH - portion.length - weight.length - 1);
  return `${portion} ${truncateText(name.trim(), room)}${weight}`;
};
