import type { FoodEstimateItem, Micros } from '../../../../src/api/nutrition/foodEstimates';
import type { FoodId } from '../../../content/foodList';
import { suits } from '../../../nutrition/diet';
import { type Food, foodById } from '../../../nutrition/estimate/foodTable';
import { measured } from '../../../nutrition/estimate/portions';
import type { Answer } from '../../asker';
import { type Question, whetherItSays } from '../../question';
import { fact, listed, plain, say, together } from '../../say';
import { eaterWhoAsks } from './eaterWhoAsks';
import { proteinSoFar } from './leftToday';

/** What most kitchens know, and has much of something. */
const EVERYDAY_FOODS: FoodId[] = [
  'almonds',
  'bajraRoti',
  'banana',
  'besanChilla',
  'boiledChana',
  'broccoli',
  'chickenCurry',
  'chole',
  'cookedBrownRice',
  'curd',
  'dalTadka',
  'egg',
  'fishCurry',
  'flax',
  'grilledChicken',
  'grilledFish',
  'guava',
  'homeSprouts',
  'jowarRoti',
  'mango',
  'milk',
  'orange',
  'palakSabzi',
  'paneer',
  'papaya',
  'peanuts',
  'pesarattu',
  'pumpkinSeeds',
  'ragiRoti',
  'rajma',
  'roastedChana',
  'soyaCurry',
  'tofu',
];

type Nutrient = { name: string; unit: string; in100g: (food: Food) => number | undefined };

const micro = (name: string, key: keyof Micros, unit = 'mg'): Nutrient => ({
  name,
  unit,
  in100g: ({ per100g }) => per100g.micros?.[key],
});

const NUTRIENTS: [english: string, nutrient: Nutrient][] = [
  ['fibre, fiber', { name: 'fibre', unit: 'g', in100g: ({ per100g }) => per100g.fiberG }],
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
const nutrients = NUTRIENTS.map(([english, nutrient]) => ({ isNamed: whetherItSays({ english }), nutrient }));
const PROTEIN: Nutrient = { name: 'protein', unit: 'g', in100g: ({ per100g }) => per100g.proteinG };
const isProteinNamed = whetherItSays({ english: 'protein' });

export const isNutrientNamed = (question: Question) =>
  isProteinNamed(question) || nutrients.some(({ isNamed }) => isNamed(question));

const MOST_SHOWN = 5;
const rounded = (amount: number) => (amount < 10 ? Math.round(amount * 10) / 10 : Math.round(amount));

const inWords = ({ amount, unit }: Pick<FoodEstimateItem, 'amount' | 'unit'>) =>
  `${amount} ${unit === 'piece' && amount > 1 ? 'pieces' : unit}`;

/** The foods with most of what a question names in a usual portion, out of those that the member eats. */
export const goodSources: Answer = (asker) => {
  const nutrient = nutrients.find(({ isNamed }) => isNamed(asker.question))?.nutrient ?? PROTEIN;
  const eater = eaterWhoAsks(asker);
  const foods = EVERYDAY_FOODS.map(foodById)
    .filter((food) => suits(food, eater))
    .flatMap((food) => {
      const portion = measured(food, {});
      const amount = ((nutrient.in100g(food) ?? 0) * (portion?.grams ?? 0)) / 100;
      return portion && rounded(amount) ? { food, portion, amount } : [];
    })
    .toSorted((one, other) => other.amount - one.amount)
    .slice(0, MOST_SHOWN)
    .map(({ food, portion, amount }) =>
      fact('source', food.name, `${rounded(amount)} ${nutrient.unit} in ${inWords(portion)}`),
    );
  return together(
    say`Good sources of ${plain(nutrient.name)} for you: ${listed(foods.map((food) => say`${plain(food.label.toLowerCase())} (${food})`))}.`,
    nutrient === PROTEIN && proteinSoFar(asker),
  );
};
