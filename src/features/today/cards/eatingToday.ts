import type { Macros, MealLog, MealType } from '../../../api/nutrition/mealLogs';

const PROTEIN_AIM_MAX_G = 45;

/** Meals still ahead, with the upcoming one. */
const remainingMealsAfter: Record<MealType, number> = { breakfast: 3, lunch: 2, dinner: 1, snack: 0 };

const MACROS = ['proteinG', 'carbsG', 'fatG'] as const;

/** Grams until the day's targets; eating more than planned leaves none. */
export const macrosLeft = (targets: Macros, meals: readonly MealLog[]) => {
  const [protein, carbs, fat] = MACROS.map((macro) => {
    const eaten = meals.reduce((sum, meal) => sum + (meal[macro] ?? 0), 0);
    return Math.max(0, Math.round(targets[macro] - eaten));
  }) as [number, number, number];
  return { protein, carbs, fat, count: meals.length };
};

/** What the next meal should bring; none when that is more than one meal can. */
export const proteinAimG = (proteinLeft: number, meal: MealType) => {
  const meals = remainingMealsAfter[meal];
  if (meals === 0) return undefined;
  const aim = Math.round(proteinLeft / meals);
  return aim >= 1 && aim <= PROTEIN_AIM_MAX_G ? aim : undefined;
};
