import { breakfasts } from './recipes/breakfasts';
import { dalAndBeanMeals } from './recipes/dalAndBeans';
import { drinksAndSides } from './recipes/drinksAndSides';
import { eggMeatAndFishMeals } from './recipes/eggsMeatAndFish';
import { heartyMeals } from './recipes/heartyMeals';
import { lightMeals } from './recipes/lightMeals';
import { paneerMeals } from './recipes/paneerMeals';
import type { CatalogueRecipe } from './recipes/recipe';
import { riceMeals } from './recipes/riceMeals';
import { sabziAndRotiMeals } from './recipes/sabziAndRoti';
import { snackRecipes } from './recipes/snacks';

/** Members' meals, plans and ratings refer to these ids: a recipe may change, but never leave. */
export const RECIPES: Record<string, CatalogueRecipe> = {
  ...breakfasts,
  ...lightMeals,
  ...heartyMeals,
  ...dalAndBeanMeals,
  ...riceMeals,
  ...sabziAndRotiMeals,
  ...paneerMeals,
  ...eggMeatAndFishMeals,
  ...snackRecipes,
  ...drinksAndSides,
};
