import type { Micros } from '../../../../src/api/nutrition/foodEstimates';
import type { Food } from '../../../nutrition/estimate/foodTable';
import { createPhraseMatcher, type Question } from '../../question';

/** Of a food or of what somebody eats of it. */
type Figures = Pick<Food['per100g'], 'proteinG' | 'carbsG' | 'fatG' | 'micros'> & { fiberG?: number };
export type Nutrient = { name: string; unit: string; of: (figures: Figures) => number | undefined };

const micro = (name: string, key: keyof Micros, unit = 'mg'): Nutrient => ({
  name,
  unit,
  of: ({ micros }) => micros?.[key],
});

const NUTRIENTS: [english: string, nutrient: Nutrient][] = [
  ['fibre, fiber', { name: 'fibre', unit: 'g', of: ({ fiberG }) => fiberG }],
  ['calcium', micro('calcium', 'calcium')],
  ['iron', micro('iron', 'iron')],
  ['vitamin b, b12', micro('vitamin B12', 'vitaminB12', 'µg')],
  ['vitamin c', micro('vitamin C', 'vitaminC')],
  ['vitamin d', micro('vitamin D', 'vitaminD', 'µg')],
  ['magnesium', micro('magnesium', 'magnesium')],
  ['potassium', micro('potassium', 'potassium')],
  ['zinc', micro('zinc', 'zinc')],
  ['folate, folic', micro('folate', 'folate', 'µg')],
];
const nutrients = NUTRIENTS.map(([english, nutrient]) => ({
  isNamed: createPhraseMatcher({ english }),
  nutrient,
}));
export const PROTEIN: Nutrient = { name: 'protein', unit: 'g', of: ({ proteinG }) => proteinG };
const isProteinNamed = createPhraseMatcher({ english: 'protein' });

export const isNutrientNamed = (question: Question) =>
  isProteinNamed(question) || nutrients.some(({ isNamed }) => isNamed(question));

/** Fibre, a vitamin or a mineral: no log keeps them. */
export const smallNutrientNamed = (question: Question) =>
  nutrients.find(({ isNamed }) => isNamed(question))?.nutrient;

const isSugarNamed = createPhraseMatcher({ english: 'carb, carbohydrate, sugar', hindi: 'cheeni, shakkar' });
const isFatNamed = createPhraseMatcher({
  english: 'fat in, much fat, gram fat',
  hindi: 'kitna fat, fat kitna',
});

/** What a question wants to know of a food besides calories and protein. Nobody counts sugar by itself. */
export const nutrientNamed = (question: Question): Nutrient | undefined => {
  if (isSugarNamed(question)) return { name: 'carbs, with the sugar', unit: 'g', of: ({ carbsG }) => carbsG };
  if (isFatNamed(question)) return { name: 'fat', unit: 'g', of: ({ fatG }) => fatG };
  return smallNutrientNamed(question);
};

export const rounded = (amount: number) => (amount < 10 ? Math.round(amount * 10) / 10 : Math.round(amount));
