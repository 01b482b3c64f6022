import type { MealType } from '../../api/nutrition/mealLogs';
import { clock } from '../../platform/clock';

/** In the order of the pickers. */
export const MEAL_TYPES: readonly MealType[] = ['breakfast', 'lunch', 'dinner', 'snack'];

/** The meal that a member most likely logs at this hour. */
export const defaultMealType = (now = clock.now()): MealType => {
  const hour = now.getHours();
  if (hour < 11) return 'breakfast';
  if (hour < 16) return 'lunch';
  return hour < 21 ? 'dinner' : 'snack';
};
