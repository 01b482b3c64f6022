import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import type { MealType } from './mealLogs';

export type MealPlanItem = {
  id: string;
  /** 1 is the day the plan was made. */
  dayNumber: number;
  mealType: MealType;
  recipeId: string;
  recipeName: string;
  calories: number;
  proteinG: number;
  setByCoach: boolean;
  /** The coach's, on this meal. */
  note: string | null;
};

export type MealPlan = {
  status: 'generated' | 'failed';
  failureReason?: string | null;
  createdAt: string;
  durationDays: number;
  rationale: string | null;
  managedByCoach: boolean;
  coach?: { fullName: string } | null;
  items: MealPlanItem[];
};

export const fetchCurrentMealPlan = async () =>
  (await apiClient.get<{ mealPlan?: MealPlan | null }>('/nutrition/meal-plans/current')).data.mealPlan ??
  null;

/** An answer that isn't "generated" leaves the plan in force as it was. */
export const generateMealPlan = async () =>
  (await apiClient.post<MealPlan>('/nutrition/meal-plans/generate')).data;

/** Begins the key of every meal-plan query. */
export const MEAL_PLAN_KEY = ['mealPlan'] as const;

export const currentMealPlanQuery = () =>
  queryOptions({ queryKey: [...MEAL_PLAN_KEY, 'current'], queryFn: fetchCurrentMealPlan });
