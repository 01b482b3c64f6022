import type { MealType } from '../../src/api/nutrition/mealLogs';
import type { SeededRandom } from '../../src/lib/seededRandom';
import { DISHES, type Dish, SIDES, suitsDiet } from './dishes';

const MEALS: MealType[] = ['breakfast', 'lunch', 'snack', 'dinner'];
const MOST_SIDES = 6;
/** Most days are like the target, some are feasts and some too busy for a proper lunch. */
const APPETITES = [1, 1, 1, 1, 1, 1, 0.74, 0.86, 1.16, 1.36];

/** What somebody eats in a day who keeps to their calories, more or less. */
export const eatingDay = (dietType: string, targetKcal: number, random: SeededRandom) => {
  const suits = suitsDiet(dietType);
  const wanted = targetKcal * random.pick(APPETITES) * random.between(0.94, 1.06);
  const day = MEALS.map((mealType) => ({
    mealType,
    dishes: [random.pick(DISHES[mealType].filter(suits))],
  }));
  const total = () => day.flatMap(({ dishes }) => dishes).reduce((sum, { calories }) => sum + calories, 0);
  for (let added = 0; added < MOST_SIDES; added += 1) {
    const fits = (side: Dish) => suits(side) && total() + side.calories <= wanted + 40;
    const choices = day.flatMap((meal) =>
      SIDES[meal.mealType]
        .filter((side) => fits(side) && !meal.dishes.includes(side))
        .map((side) => ({ meal, side })),
    );
    if (!choices.length) break;
    // Who needs much more takes a big one rather than many.
    const isBig = ({ side }: (typeof choices)[number]) => side.calories >= (wanted - total()) / 3;
    const { meal, side } = random.pick(choices.some(isBig) ? choices.filter(isBig) : choices);
    meal.dishes.push(side);
  }
  return day;
};
