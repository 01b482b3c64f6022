import type { FoodEstimateItem } from '../../../src/api/nutrition/foodEstimates';
import type { MealType } from '../../../src/api/nutrition/mealLogs';
import { type FoodId, isStaple } from '../../content/foodList';
import { type Eater, suitsEater } from '../diet';
import { itemOf } from './estimate';
import { type Food, foodById } from './foodTable';
import type { Measure } from './portions';
import { readLine } from './readLine';

type Guess = { food: Food; measure: Measure };

/** Where a member has no habits yet. Somebody of each diet finds two, whatever they can't tolerate. */
const COMMON: Record<MealType, FoodId[]> = {
  breakfast: ['poha', 'idli', 'upma', 'besanChilla', 'ragiPorridge', 'banana', 'papaya'],
  lunch: [
    'dalTadka',
    'rajma',
    'chole',
    'lauki',
    'pumpkinSabzi',
    'boiledChana',
    'plainRice',
    'roti',
    'jowarRoti',
  ],
  snack: ['chai', 'banana', 'apple', 'roastedChana'],
  dinner: [
    'dalTadka',
    'mixedVeg',
    'khichdi',
    'lauki',
    'turai',
    'boiledChana',
    'roti',
    'plainRice',
    'jowarRoti',
  ],
};

/** The foods that the names of former meals tell of: first what gave the most energy, since no salad is a meal. */
const habitsIn = (names: string[], eater: Eater): Guess[] => {
  const found = new Map<string, Guess & { energy: number }>();
  for (const name of names) {
    const { foods, unknown } = readLine(name);
    for (const read of unknown.length ? [] : foods) {
      if (!('named' in read)) continue;
      const { measure } = read;
      const { food } = read.named;
      const known = found.get(food.id) ?? { food, measure, energy: 0 };
      const calories = itemOf({ food }, measure, eater)?.calories ?? 0;
      found.set(food.id, { ...known, energy: known.energy + calories });
    }
  }
  return [...found.values()].sort((one, other) => other.energy - one.energy);
};

/**
 * What a member may be eating, for a picture that nobody can look at: a dish, and at a main meal what goes with it,
 * each with the next likely one beside it.
 */
export const guessMeal = (mealType: MealType, formerNames: string[], eater: Eater): FoodEstimateItem[] => {
  const common = COMMON[mealType].map((id) => ({ food: foodById(id), measure: {} }));
  const guesses = [...habitsIn(formerNames, eater), ...common.filter(({ food }) => suitsEater(food, eater))];
  const isMain = mealType === 'lunch' || mealType === 'dinner';
  const groups = isMain
    ? [guesses.filter(({ food }) => !isStaple(food.id)), guesses.filter(({ food }) => isStaple(food.id))]
    : [guesses];
  return groups.flatMap(([likely, ...others]) => {
    const next = others.find(({ food }) => food.id !== likely?.food.id);
    if (!likely || !next) return [];
    const question = `This server can't see photos. Was it ${likely.food.name} or ${next.food.name}?`;
    const item = itemOf({ food: likely.food }, likely.measure, eater);
    const alt = itemOf({ food: next.food }, next.measure, eater);
    if (!item || !alt) return [];
    const { name, calories, proteinG, carbsG, fatG } = alt;
    return [{ ...item, alt: { name, question, calories, proteinG, carbsG, fatG } }];
  });
};
