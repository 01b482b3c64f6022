import { DISHES, type FoodId } from '../../content/foodList';
import type { Naming } from '../../content/foods/ingredient';
import { vegetables } from '../../content/foods/ingredients/vegetables';
import { INGREDIENTS } from '../../content/ingredientList';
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
export type Food = Naming & Contents & { id: string; per100g: Nutrition };

export const FOODS: readonly Food[] = [
  ...Object.entries(INGREDIENTS).map(([id, ingredient]) => ({
    id,
    ...ingredient,
    ...contentsOf([ingredient]),
    per100g: nutritionOfIngredient(ingredient),
  })),
  ...Object.entries(DISHES).map(([id, { from, makes, isRaw, ...naming }]) => ({
    id,
    ...naming,
    ...contentsOf(partsOf(from).map(({ ingredient }) => ingredient)),
    per100g: scaled(nutritionOf(from, isRaw), 100 / makes),
  })),
];

const NOT_COOKED_ALONE = [
  'garlic',
  'ginger',
  'coriander',
  'mint',
  'curryLeaves',
  'greenChilli',
  'lemon',
  'lettuce',
];
const WAYS_TO_COOK = ['sabzi', 'sabji', 'curry', 'fry', 'bhaji', 'poriyal', 'masala'];

/** Any vegetable can be made into a simple dish, for which no recipe needs to be written down. */
export const SIMPLE_SABZIS: readonly Food[] = Object.entries(vegetables)
  .filter(([id]) => !NOT_COOKED_ALONE.includes(id))
  .map(([id, { name, words }]): Food => {
    const from = { [id]: 500, oil: 22, spices: 3, salt: 5 };
    const names = [name, ...(words?.split(', ') ?? [])];
    return {
      id: `${id}Sabzi`,
      name: `${name} sabzi`,
      words: names.flatMap((each) => WAYS_TO_COOK.map((way) => `${each} ${way}`)).join(', '),
      units: { katori: 130 },
      ...contentsOf(partsOf(from).map(({ ingredient }) => ingredient)),
      per100g: scaled(nutritionOf(from), 100 / 440),
    };
  });

const byId = new Map(FOODS.map((food) => [food.id, food]));
export const foodById = (id: FoodId) => byId.get(id)!;
