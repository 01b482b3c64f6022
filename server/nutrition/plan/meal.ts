import type { MealType } from '../../../src/api/nutrition/mealLogs';
import type { BookRecipe } from '../recipeBook';
import type { Dish } from './dish';

export const MEALS: MealType[] = ['breakfast', 'lunch', 'dinner', 'snack'];

export const canStandAlone = ({ mealType, sideOf }: BookRecipe, meal: MealType) =>
  mealType === meal && (meal === 'snack' || !sideOf);

const canStandBeside = ({ mealType, sideOf = [] }: BookRecipe, meal: MealType) =>
  meal === 'snack' ? mealType === 'snack' : sideOf.includes(meal);

/** What a meal is known by, where it has some of it. */
export const HEARTY = ['paneer', 'soya', 'egg', 'chicken', 'mutton', 'rohu', 'prawns'];

type Kind = (dish: Dish) => boolean;

const isFruit: Kind = ({ fruitG }) => fruitG >= 50;
const isSweet: Kind = ({ recipe }) => recipe.hasMuchSugar;
const isLiquid: Kind = ({ serving }) => serving === 'drink' || serving === 'soup';
const isPulse: Kind = (dish) => dish.isPulse;
const isHearty: Kind = ({ foods }) => foods.some((food) => HEARTY.includes(food));
const isSabzi: Kind = (dish) =>
  (dish.serving === 'sabzi' || dish.serving.startsWith('curry')) && !isPulse(dish) && !isHearty(dish);
const isSalad: Kind = ({ serving }) => serving === 'salad';
const isChaat: Kind = (dish) => isSalad(dish) && dish.vegetablesG >= 100;
const isFish: Kind = ({ recipe }) => recipe.origins.has('fish');
const isMilky: Kind = ({ recipe }) => recipe.origins.has('milk');
const isMilk: Kind = ({ foods }) => foods.includes('milk');

/** One of them is enough. */
const ONCE = [isFruit, isSweet, isLiquid, isPulse, isHearty, isSabzi, isChaat];
/** Many hold that these don't agree with each other. */
const APART: [Kind, Kind][] = [
  [isFish, isMilky],
  [isMilk, isFruit],
  [isMilk, isSalad],
];

/** Whether people would serve the second dish beside the first. */
const goTogether = (main: Dish, side: Dish) => {
  if (side.isStaple) {
    // What comes from the grill is eaten with roti.
    return main.grain
      ? main.serving.startsWith('curry with') && main.grain === side.grain
      : side.grain !== 'rice';
  }
  return (
    (!main.isFromElsewhere || side.isFromElsewhere) &&
    !ONCE.some((is) => is(main) && is(side)) &&
    !APART.some(([one, other]) => (one(main) && other(side)) || (one(side) && other(main))) &&
    !main.foods.some((food) => side.foods.includes(food))
  );
};

/** Nobody eats dal or sabzi by the spoon. */
const hasItsGrain = (dishes: Dish[]) =>
  dishes.some(({ grain }) => grain) ||
  dishes.every(({ serving }) => serving !== 'curry' && serving !== 'sabzi');

/** All that a meal can consist of: a main dish, with something beside it, and with more of its rice or roti. */
export const mealsFrom = (meal: MealType, dishes: readonly Dish[]): Dish[][] => {
  const sides = dishes.filter((dish) => canStandBeside(dish.recipe, meal));
  return dishes
    .filter((dish) => canStandAlone(dish.recipe, meal))
    .flatMap((main) => {
      const fitting = sides.filter((side) => side !== main && goTogether(main, side));
      const staples = fitting.filter(({ isStaple }) => isStaple);
      const others = fitting.filter(({ isStaple }) => !isStaple);
      return [
        [main],
        ...fitting.map((side) => [main, side]),
        ...staples.flatMap((staple) => others.map((side) => [main, side, staple])),
      ].filter(hasItsGrain);
    });
};
