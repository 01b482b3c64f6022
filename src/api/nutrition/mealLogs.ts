import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import { LONG_TIMEOUT } from '../http/timeouts';

export type MealType = 'breakfast' | 'lunch' | 'dinner' | 'snack';

/** Kilocalories and grams. */
export type Macros = { calories: number; proteinG: number; carbsG: number; fatG: number };

export type MealLog = {
  id: string;
  name: string;
  mealType: MealType;
  calories: number;
  /** Null where the member gave none. */
  proteinG: number | null;
  carbsG: number | null;
  fatG: number | null;
  loggedAt: string;
  source: 'ai_estimate' | 'recipe' | 'manual';
};

/** A food eaten lately. It has no id: the name tells two of them apart. Grams never given are 0. */
export type RecentFood = { name: string } & Macros;

/** In the member's own figures, each of the grams only where given. */
export type TypedMeal = { mealType: MealType; name: string; calories: number } & Partial<
  Omit<Macros, 'calories'>
>;
/** The server fills in the rest from the recipe. */
export type RecipeMeal = { mealType: MealType; recipeId: string; name?: string };
/** With the time of the first attempt, where the meal may arrive later than it was logged. */
export type NewMeal = (TypedMeal & { loggedAt?: string }) | RecipeMeal;
export type MealChange = Partial<TypedMeal>;

export const fetchTodayMealLogs = async () =>
  (await apiClient.get<{ items: MealLog[] }>('/meal-logs/today')).data.items;

/** After a minute without an answer it has failed; the server may have the meal all the same. */
export const logMeal = async (meal: NewMeal, key?: string) =>
  (await apiClient.post<MealLog>('/meal-logs', meal, { ...LONG_TIMEOUT, key })).data;

export const updateMealLog = async (mealId: string, change: MealChange, key?: string) =>
  (await apiClient.patch<MealLog>(path`/meal-logs/${mealId}`, change, { key })).data;

export const deleteMealLog = async (mealId: string) => {
  await apiClient.deleteOnce(path`/meal-logs/${mealId}`);
};

export const fetchRecentFoods = async (limit = 6) =>
  (await apiClient.get<{ items: RecentFood[] }>('/meal-logs/recent-foods', { params: { limit } })).data.items;

/** Begins the key of every meal-log query. */
export const MEAL_LOGS_KEY = ['mealLogs'] as const;

export const todayMealLogsQuery = () =>
  queryOptions({ queryKey: [...MEAL_LOGS_KEY, 'today'], queryFn: fetchTodayMealLogs });

export const recentFoodsQuery = () =>
  queryOptions({ queryKey: ['recentFoods'], queryFn: () => fetchRecentFoods() });
