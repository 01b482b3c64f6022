import type { IngredientId } from '../ingredientList';
import type { Naming } from './ingredient';

/** Grams of each, raw and cleaned, as they go into the pot. Frying fat counts as far as it stays in the food. */
export type Amounts = Partial<Record<IngredientId, number>>;

export type Dish = Naming & {
  from: Amounts;
  /** Grams that come out of it: water was added, or has boiled away. */
  makes: number;
  /** Said of regional ones; all of `breads` are. */
  isBread?: true;
  /** Nothing in it is heated, so that no vitamins are lost. */
  isRaw?: true;
};

export const defineDishes = <Id extends string>(list: Record<Id, Dish>) => list;
