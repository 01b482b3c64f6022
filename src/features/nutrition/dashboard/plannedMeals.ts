import type { MealType } from '../../../api/nutrition/mealLogs';
import type { MealPlan, MealPlanItem } from '../../../api/nutrition/mealPlans';
import { diffDays } from '../../../lib/dates/calendarDates';
import { localDateString } from '../../../lib/dates/localDate';
import { clock } from '../../../platform/clock';

export type PlannedMealsByType = Partial<Record<MealType, MealPlanItem[]>>;

/**
 * What the plan has for today. Its first day is the calendar day on which it was made, whatever the hour, and
 * after its last day it has nothing more.
 */
export const plannedMealsToday = (
  plan: MealPlan | null | undefined,
  now = clock.now(),
): PlannedMealsByType => {
  if (plan?.status !== 'generated') return {};
  const day = diffDays(localDateString(now), localDateString(plan.createdAt)) + 1;
  if (day > plan.durationDays) return {};
  const planned: PlannedMealsByType = {};
  for (const item of plan.items) {
    if (item.dayNumber !== day) continue;
    planned[item.mealType] ??= [];
    planned[item.mealType]?.push(item);
  }
  return planned;
};
