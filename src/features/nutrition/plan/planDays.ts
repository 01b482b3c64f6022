import type { MealPlan, MealPlanItem } from '../../../api/nutrition/mealPlans';
import { addDays } from '../../../lib/dates/calendarDates';
import { localDateString } from '../../../lib/dates/localDate';
import { MEAL_TYPES } from '../mealTypes';

export type PlanDay = { number: number; date: string; meals: MealPlanItem[]; calories: number };

/** Every day of the plan with its meals in the order in which they are eaten. */
export const planDays = ({ createdAt, durationDays, items }: MealPlan): PlanDay[] => {
  const start = localDateString(createdAt);
  return Array.from({ length: durationDays }, (_, index) => {
    const number = index + 1;
    const ofDay = items.filter(({ dayNumber }) => dayNumber === number);
    return {
      number,
      date: addDays(start, index),
      meals: MEAL_TYPES.flatMap((mealType) => ofDay.filter((item) => item.mealType === mealType)),
      calories: ofDay.reduce((sum, { calories }) => sum + calories, 0),
    };
  });
};

/** The day to open with: today's, or the first one of a plan that doesn't reach today. */
export const defaultDay = (days: readonly PlanDay[], today: string): number =>
  days.find(({ date }) => date === today)?.number ?? 1;
