import type { MealType } from '../../../api/nutrition/mealLogs';
import type { MealPlan, MealPlanItem } from '../../../api/nutrition/mealPlans';
import { localDateString } from '../../../lib/dates/localDate';
import { plannedMealsOn } from '../../../lib/nutrition/plannedMealsOn';
import { clock } from '../../../platform/clock';

export type PlannedMealsByType = Partial<Record<MealType, MealPlanItem[]>>;

export const plannedMealsToday = (
  plan: MealPlan | null | undefined,
  now = clock.now(),
): PlannedMealsByType => {
  const planned: PlannedMealsByType = {};
  for (const item of plan ? plannedMealsOn(plan, localDateString(now), localDateString) : []) {
    planned[item.mealType] ??= [];
    planned[item.mealType]?.push(item);
  }
  return planned;
};
