import type { MealType } from '../../../api/mealLogs';
import type { MealPlan, MealPlanItem } from '../../../api/mealPlans';
import { clock } from '../../../platform/clock';

export type PlannedMealsByType = Partial<Record<MealType, MealPlanItem[]>>;

const DAY_MS = 86_400_000;

/**
 * What the plan has for today. Its first day is the calendar day on which it was made, whatever the hour, and
 * after its last day it has nothing more.
 */
export const plannedMealsToday = (
  plan: MealPlan | null | undefined,
  now = clock.now(),
): PlannedMealsByType => {
  if (plan?.status !== 'generated') return {};
  const midnightOf = (time: Date | string) => new Date(time).setHours(0, 0, 0, 0);
  // Rounded, because a day on which the clocks change has 23 or 25 hours.
  const day = Math.round((midnightOf(now) - midnightOf(plan.createdAt)) / DAY_MS) + 1;
  if (day > plan.durationDays) return {};
  const planned: PlannedMealsByType = {};
  for (const item of plan.items) {
    if (item.dayNumber !== day) continue;
    planned[item.mealType] ??= [];
    planned[item.mealType]?.push(item);
  }
  return planned;
};
