import type { Micros } from '../../src/api/foodEstimates';
import type { Amounts } from '../content/foods/dish';
import { type Allergen, type Ingredient, MICROS, type Origin } from '../content/foods/ingredient';
import { INGREDIENTS } from '../content/ingredientList';

/** Of a certain amount of food. */
export type Nutrition = {
  calories: number;
  proteinG: number;
  carbsG: number;
  fatG: number;
  fiberG: number;
  /** Missing where too little is known of what is in it. */
  micros?: Micros;
};

/** What heat and water leave of those that suffer most. */
const LEFT_BY_COOKING: Micros = { vitaminC: 0.5, folate: 0.65, thiamin: 0.8, vitaminB6: 0.85 };

/** Share of the calories that may come from ingredients whose vitamins nobody knows. */
const MOST_UNKNOWN = 0.15;

export const nutritionOfIngredient = ({ per100g, micros }: Ingredient): Nutrition => {
  const [calories, proteinG, carbsG, fatG, fiberG] = per100g;
  const known = micros && Object.fromEntries(MICROS.map((name, index) => [name, micros[index]!]));
  return { calories, proteinG, carbsG, fatG, fiberG, ...(known && { micros: known }) };
};

export const scaled = ({ micros, ...figures }: Nutrition, factor: number): Nutrition => {
  const times = <Figures extends Record<string, number>>(list: Figures) =>
    Object.fromEntries(Object.entries(list).map(([name, value]) => [name, value * factor])) as Figures;
  return { ...times(figures), ...(micros && { micros: times(micros) }) };
};

export const partsOf = (amounts: Amounts) =>
  (Object.entries(amounts) as [keyof Amounts, number][]).map(([id, grams]) => ({
    id,
    grams,
    ingredient: INGREDIENTS[id],
  }));

/** Everything that goes into the pot, together. */
export const nutritionOf = (amounts: Amounts, isRaw = false): Nutrition => {
  const sum = { calories: 0, proteinG: 0, carbsG: 0, fatG: 0, fiberG: 0 };
  const micros: Micros = {};
  let unknown = 0;
  for (const { grams, ingredient } of partsOf(amounts)) {
    const part = scaled(nutritionOfIngredient(ingredient), grams / 100);
    for (const figure of Object.keys(sum) as (keyof typeof sum)[]) sum[figure] += part[figure];
    if (!part.micros) unknown += part.calories;
    for (const [name, amount] of Object.entries(part.micros ?? {})) {
      micros[name] = (micros[name] ?? 0) + amount * (isRaw ? 1 : (LEFT_BY_COOKING[name] ?? 1));
    }
  }
  return unknown > sum.calories * MOST_UNKNOWN ? sum : { ...sum, micros };
};

export type Contents = { origins: Set<Origin>; allergens: Set<Allergen> };

export const contentsOf = (parts: Ingredient[]): Contents => ({
  origins: new Set(parts.map(({ origin = 'plant' }) => origin)),
  allergens: new Set(parts.flatMap(({ allergens = [] }) => allergens)),
});
