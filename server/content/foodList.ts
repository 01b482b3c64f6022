import type { Dish } from './foods/dish';
import { breads } from './foods/dishes/bread';
import { breakfastDishes } from './foods/dishes/breakfast';
import { dalAndBeans } from './foods/dishes/dalAndBeans';
import { drinks } from './foods/dishes/drinks';
import { meatAndFishDishes } from './foods/dishes/meatAndFish';
import { paneerAndEggs } from './foods/dishes/paneerAndEggs';
import { riceDishes } from './foods/dishes/rice';
import { saladsAndSides } from './foods/dishes/saladsAndSides';
import { snackDishes } from './foods/dishes/snacks';
import { sweets } from './foods/dishes/sweets';
import { vegetableDishes } from './foods/dishes/vegetables';
import type { IngredientId } from './ingredientList';

const byId = {
  ...breads,
  ...riceDishes,
  ...dalAndBeans,
  ...vegetableDishes,
  ...paneerAndEggs,
  ...meatAndFishDishes,
  ...breakfastDishes,
  ...snackDishes,
  ...saladsAndSides,
  ...drinks,
  ...sweets,
};

export type FoodId = IngredientId | keyof typeof byId;

/** Ready to eat, as homes and street stalls make them. */
export const DISHES: Record<keyof typeof byId, Dish> = byId;

const PLAIN_RICE: FoodId[] = ['plainRice', 'cookedBrownRice', 'jeeraRice'];

/** Bread or rice, which stands beside a dish rather than in place of one. */
export const isStaple = (id: string) => id in breads || PLAIN_RICE.some((rice) => rice === id);
