import type { Dish } from './foods/dish';
import { breads } from './foods/dishes/bread';
import { breakfastDishes } from './foods/dishes/breakfast';
import { cafe } from './foods/dishes/cafe';
import { dalAndBeans } from './foods/dishes/dalAndBeans';
import { drinks } from './foods/dishes/drinks';
import { fasting } from './foods/dishes/fasting';
import { fromElsewhere } from './foods/dishes/fromElsewhere';
import { meatAndFishDishes } from './foods/dishes/meatAndFish';
import { paneerAndEggs } from './foods/dishes/paneerAndEggs';
import { andhraAndTelangana } from './foods/dishes/regions/andhraAndTelangana';
import { bengalAndOdisha } from './foods/dishes/regions/bengalAndOdisha';
import { centre } from './foods/dishes/regions/centre';
import { gangesPlain } from './foods/dishes/regions/gangesPlain';
import { gujarat } from './foods/dishes/regions/gujarat';
import { hills } from './foods/dishes/regions/hills';
import { karnataka } from './foods/dishes/regions/karnataka';
import { kerala } from './foods/dishes/regions/kerala';
import { maharashtraAndGoa } from './foods/dishes/regions/maharashtraAndGoa';
import { northEast } from './foods/dishes/regions/northEast';
import { northWest } from './foods/dishes/regions/northWest';
import { tamilNadu } from './foods/dishes/regions/tamilNadu';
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
  ...cafe,
  ...fromElsewhere,
  ...fasting,
  ...andhraAndTelangana,
  ...bengalAndOdisha,
  ...centre,
  ...gangesPlain,
  ...gujarat,
  ...hills,
  ...karnataka,
  ...kerala,
  ...maharashtraAndGoa,
  ...northEast,
  ...northWest,
  ...tamilNadu,
};

type DishId = keyof typeof byId;
export type FoodId = IngredientId | DishId;

/** Ready to eat, as homes and street stalls make them. */
export const DISHES: Record<DishId, Dish> = byId;

const PLAIN_RICE: FoodId[] = ['plainRice', 'cookedBrownRice', 'jeeraRice', 'keralaRice', 'samakRice'];

const THALIS: FoodId[] = ['vegThali', 'nonVegThali', 'nonVegMeals', 'southIndianMeals'];

export const isThali = (id: string) => THALIS.some((thali) => thali === id);
export const isBread = (id: string) => id in breads || (id in DISHES && !!DISHES[id as DishId].isBread);
export const isRice = (id: string) => PLAIN_RICE.some((rice) => rice === id);

/** Bread or rice, which stands beside a dish rather than in place of one. */
export const isStaple = (id: string) => isBread(id) || isRice(id);
