import type { MealType } from '../../../api/nutrition/mealLogs';
import type { TextKey } from '../../../i18n/translate';

export const MEAL_LABELS = {
  breakfast: 'ui.fuel.logMeal.mealBreakfast',
  lunch: 'ui.fuel.logMeal.mealLunch',
  dinner: 'ui.fuel.logMeal.mealDinner',
  snack: 'ui.fuel.logMeal.mealSnack',
} as const satisfies Record<MealType, TextKey>;
