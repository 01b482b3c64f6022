/*
 * Merges the ingredient modules into one lookup table by id and derives the type of a valid id
 * from its keys. An ingredient added to one of the modules is thereby in the table without a
 * change here.
 */
import type { Ingredient } from './foods/ingredient';
import { alcohol } from './foods/ingredients/alcohol';
import { dairyAndEggs } from './foods/ingredients/dairyAndEggs';
import { fatsAndSugar } from './foods/ingredients/fatsAndSugar';
import { fruit } from './foods/ingredients/fruit';
import { grains } from './foods/ingredients/grains';
import { meatAndFish } from './foods/ingredients/meatAndFish';
import { nutsAndSeeds } from './foods/ingredients/nutsAndSeeds';
import { packaged } from './foods/ingredients/packaged';
import { pulses } from './foods/ingredients/pulses';
import { seasonings } from './foods/ingredients/seasonings';
import { vegetables } from './foods/ingredients/vegetables';

/**
 * Ids share one namespace across the modules. If two modules used the same id, the later spread
 * would silently replace the earlier entry.
 */
const byId = {
  ...grains,
  ...pulses,
  ...vegetables,
  ...fruit,
  ...dairyAndEggs,
  ...meatAndFish,
  ...nutsAndSeeds,
  ...fatsAndSugar,
  ...seasonings,
  ...packaged,
  ...alcohol,
};

export type IngredientId = keyof typeof byId;

/**
 * The same object as byId, not a copy. The annotation checks every entry against Ingredient and
 * gives readers one value type.
 */
export const INGREDIENTS: Record<IngredientId, Ingredient> = byId;
