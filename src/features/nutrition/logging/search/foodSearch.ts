import type { Macros, RecentFood } from '../../../../api/nutrition/mealLogs';
import type { Recipe } from '../../../../api/nutrition/recipes';
import type { SavedMeal } from '../../../../api/nutrition/savedMeals';
import { createSearchMatcher } from '../../../../lib/createSearchMatcher';

type FoodLists = {
  saved: readonly SavedMeal[];
  recent: readonly RecentFood[];
  recipes: readonly Recipe[];
};

const MOST_RECIPES = 8;

export const searchKey = (text: string) => text.trim().toLowerCase();

/** Each list in its own order. A food that is in two of them is found in both. */
export const matchingFoods = (key: string, { saved, recent, recipes }: FoodLists): FoodLists => {
  const found = createSearchMatcher(key);
  const matches = ({ name }: { name: string }) => found(name);
  return {
    saved: saved.filter(matches),
    recent: recent.filter(matches),
    recipes: recipes.filter(matches).slice(0, MOST_RECIPES),
  };
};

/** The saved meal that a food is kept as. */
export const savedFor = (
  { name, calories }: { name: string } & Macros,
  saved: readonly SavedMeal[],
): SavedMeal | undefined =>
  saved.find((meal) => meal.name.toLowerCase() === name.toLowerCase() && meal.calories === calories);
