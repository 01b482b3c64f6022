import { useCallback } from 'react';
import { logMeal, type Macros, type MealType } from '../../../../api/nutrition/mealLogs';
import type { Recipe } from '../../../../api/nutrition/recipes';
import type { SavedMeal } from '../../../../api/nutrition/savedMeals';
import { savedFor } from './foodSearch';
import { useKeepFood } from './useKeepFood';
import { useQuickLog } from './useQuickLog';

export type NamedFood = { name: string } & Macros;

/** What a tap does to a food. The functions stay the same as long as they can, so that long lists aren't redrawn. */
export const useFoodActions = (mealType: MealType, saved: readonly SavedMeal[]) => {
  const { log, isLogging } = useQuickLog();
  const { keep, remove } = useKeepFood();
  const logFood = useCallback(
    ({ name, calories, proteinG, carbsG, fatG }: NamedFood) => {
      const meal = { mealType, name, calories, proteinG, carbsG, fatG };
      log({ ...meal, send: (key) => logMeal(meal, key) });
    },
    [log, mealType],
  );
  const logRecipe = useCallback(
    ({ id, name, calories }: Recipe) =>
      log({ mealType, name, calories, send: (key) => logMeal({ mealType, recipeId: id, name }, key) }),
    [log, mealType],
  );
  const toggleSaved = useCallback(
    (food: NamedFood) => {
      const kept = savedFor(food, saved);
      if (kept) remove(kept);
      else keep(food);
    },
    [saved, keep, remove],
  );
  return { logFood, logRecipe, toggleSaved, removeSaved: remove, isLogging };
};

export type FoodActions = ReturnType<typeof useFoodActions>;
