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

type Change = {
  without: readonly IngredientId[];
  /** How much of them: all, if nothing is said. */
  share?: number;
  /** What comes in their place, with its share of their weight. */
  by?: { id: IngredientId; share: number }[];
};

/** The same dish with other things in it. Its weight stays: what is left out of a portion leaves the rest of it. */
export const madeOtherwise = (
  { id, dish }: Food,
  name: string,
  { without, share = 1, by = [] }: Change,
): Food => {
  if (!dish) throw new Error(`${id} isn't made of anything.`);
  const from = { ...dish.from };
  let free = 0;
  for (const each of without) {
    const grams = from[each] ?? 0;
    free += grams * share;
    from[each] = grams * (1 - share);
    if (!from[each]) delete from[each];
  }
  for (const other of by) from[other.id] = (from[other.id] ?? 0) + free * other.share;
  const changes = [...without, ...by.map((other) => other.id)];
  return foodOf(`${id} ${changes.join(' ')}`, { ...dish, name, words: undefined, from });
};
