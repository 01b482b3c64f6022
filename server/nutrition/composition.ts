import type { Micros } from '../../src/api/nutrition/foodEstimates';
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
  const sum = [0, 0, 0, 0, 0];
  const micros: number[] = MICROS.map(() => 0);
  let unknown = 0;
  for (const { grams, ingredient } of partsOf(amounts)) {
    const parts = grams / 100;
    for (const [index, figure] of ingredient.per100g.entries()) sum[index]! += figure * parts;
    if (!ingredient.micros) unknown += ingredient.per100g[0] * parts;
    for (const [index, amount] of ingredient.micros?.entries() ?? []) micros[index]! += amount * parts;
  }
  const [calories, proteinG, carbsG, fatG, fiberG] = sum as Ingredient['per100g'];
  const figures = { calories, proteinG, carbsG, fatG, fiberG };
  if (unknown > calories * MOST_UNKNOWN) return figures;
  const left = (name: string) => (isRaw ? 1 : (LEFT_BY_COOKING[name] ?? 1));
  return {
    ...figures,
    micros: Object.fromEntries(MICROS.map((name, index) => [name, micros[index]! * left(name)])),
  };
};

export type Contents = { origins: Set<Origin>; allergens: Set<Allergen> };

export const contentsOf = (parts: Ingredient[]): Contents => ({
  origins: new Set(parts.map(({ origin = 'plant' }) => origin)),
  allergens: new Set(parts.flatMap(({ allergens = [] }) => allergens)),
});
