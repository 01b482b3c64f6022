import { DISHES, type FoodId } from '../../content/foodList';
import type { Dish } from '../../content/foods/dish';
import type { Naming } from '../../content/foods/ingredient';
import { INGREDIENTS, type IngredientId } from '../../content/ingredientList';
import {
  type Contents,
  contentsOf,
  type Nutrition,
  nutritionOf,
  nutritionOfIngredient,
  partsOf,
  scaled,
} from '../composition';

/** Something that can be eaten or weighed by itself, with its figures for 100 g. */
export type Food = Naming & Contents & { id: string; per100g: Nutrition; dish?: Dish };

const foodOf = (id: string, dish: Dish): Food => {
  const { from, makes, isRaw, ...naming } = dish;
  return {
    id,
    ...naming,
    ...contentsOf(partsOf(from).map(({ ingredient }) => ingredient)),
    per100g: scaled(nutritionOf(from, isRaw), 100 / makes),
    dish,
  };
};

export const FOODS: readonly Food[] = [
  ...Object.entries(INGREDIENTS).map(([id, ingredient]) => ({
    id,
    ...ingredient,
    ...contentsOf([ingredient]),
    per100g: nutritionOfIngredient(ingredient),
  })),
  ...Object.entries(DISHES).map(([id, dish]) => foodOf(id, dish)),
];

const byId = new Map(FOODS.map((food) => [food.id, food]));
export const foodById = (id: FoodId) => byId.get(id)!;

/** The same dish with other things in it: some of them replaced by others, which share their weight, or left out. */
export const madeOtherwise = (
  { id, dish }: Food,
  name: string,
  { without, share = 1, by = [] }: { without: readonly IngredientId[]; share?: number; by?: IngredientId[] },
): Food => {
  if (!dish) throw new Error(`${name} can't be made of ${id}`);
  const from = { ...dish.from };
  let free = 0;
  for (const each of without) {
    free += (from[each] ?? 0) * share;
    if (share === 1) delete from[each];
    else if (from[each]) from[each] *= 1 - share;
  }
  for (const each of by) from[each] = (from[each] ?? 0) + free / by.length;
  return foodOf([id, ...without, 'by', ...by].join(' '), { ...dish, name, words: undefined, from });
};
