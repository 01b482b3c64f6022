import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import type { Macros, TypedMeal } from './mealLogs';

/** A meal kept for logging with one tap. */
export type SavedMeal = { id: string; name: string } & Macros;

/** What the member left out counts as none: 0 grams. */
export type NewSavedMeal = Omit<TypedMeal, 'mealType'>;

export const fetchSavedMeals = async () =>
  (await apiClient.get<{ items: SavedMeal[] }>('/saved-meals')).data.items;

export const createSavedMeal = async (meal: NewSavedMeal) =>
  (await apiClient.postOnce<SavedMeal>('/saved-meals', meal)).data;

export const deleteSavedMeal = async (savedMealId: string) => {
  await apiClient.deleteOnce(path`/saved-meals/${savedMealId}`);
};

export const savedMealsQuery = () => queryOptions({ queryKey: ['savedMeals'], queryFn: fetchSavedMeals });
