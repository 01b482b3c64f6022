import type { MealLog } from '../../../../api/nutrition/mealLogs';

/** Grams still missing from the day's target, and how many of them a recipe brings. */
export const proteinToday = (targetG: number, meals: readonly MealLog[], recipeG: number) => {
  const eaten = meals.reduce((sum, { proteinG }) => sum + (proteinG ?? 0), 0);
  const left = Math.max(0, Math.round(targetG - eaten));
  return { left, covers: Math.min(left, Math.round(recipeG)) };
};
