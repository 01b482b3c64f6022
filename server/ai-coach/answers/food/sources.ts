import type { FoodEstimateItem } from '../../../../src/api/nutrition/foodEstimates';
import type { FoodId } from '../../../content/foodList';
import { suitsEater } from '../../../nutrition/diet';
import { foodById } from '../../../nutrition/estimate/foodTable';
import { measured } from '../../../nutrition/estimate/portions';
import type { AnswerHandler } from '../../asker';
import { fact, joinSayings, listSayings, plainSaying, say } from '../../say';
import { eaterOfAsker } from './eaterOfAsker';
import { proteinSoFar } from './leftToday';
import { PROTEIN, rounded, smallNutrientNamed } from './nutrients';
import { turnedDown } from './suitedRecipes';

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

const MOST_SHOWN = 5;
export const portionInWords = ({ amount, unit }: Pick<FoodEstimateItem, 'amount' | 'unit'>) =>
  `${amount} ${unit === 'piece' && amount > 1 ? 'pieces' : unit}`;

/** The foods with most of what a question names in a usual portion, out of those that the member eats. */
export const goodSources: AnswerHandler = (asker) => {
  const nutrient = smallNutrientNamed(asker.question) ?? PROTEIN;
  const eater = eaterOfAsker(asker);
  const unwanted = turnedDown(asker);
  const foods = EVERYDAY_FOODS.map(foodById)
    .filter((food) => suitsEater(food, eater) && !unwanted.includes(food.id))
    .flatMap((food) => {
      const portion = measured(food, {});
      const amount = ((nutrient.of(food.per100g) ?? 0) * (portion?.grams ?? 0)) / 100;
      return portion && rounded(amount) ? { food, portion, amount } : [];
    })
    .toSorted((one, other) => other.amount - one.amount)
    .slice(0, MOST_SHOWN)
    .map(({ food, portion, amount }) =>
      fact('source', food.name, `${rounded(amount)} ${nutrient.unit} in ${portionInWords(portion)}`),
    );
  if (!foods.length) {
    return say`I know no everyday food with ${plainSaying(nutrient.name)} that you eat. Some drinks and cereals are enriched with it, as their label says; ask your doctor whether you need a tablet.`;
  }
  return joinSayings(
    say`Good sources of ${plainSaying(nutrient.name)} for you: ${listSayings(foods.map((food) => say`${plainSaying(food.label.toLowerCase())} (${food})`))}.`,
    nutrient === PROTEIN && proteinSoFar(asker),
  );
};
