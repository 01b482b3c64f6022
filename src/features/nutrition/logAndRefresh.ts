import type { QueryClient } from '@tanstack/react-query';
import { invalidateFamilies, saveAndRefresh } from '../../api/cache/saveAndRefresh';
import { MEAL_LOGS_KEY, recentFoodsQuery } from '../../api/nutrition/mealLogs';
import { NUTRITION_KEY } from '../../api/nutrition/nutritionSummary';

/** What changes with every meal. */
const MEALS = [MEAL_LOGS_KEY, recentFoodsQuery().queryKey, NUTRITION_KEY];

export const refreshMeals = (cache: QueryClient) => invalidateFamilies(cache, MEALS);

export const logAndRefresh = <Logged>(cache: QueryClient, log: () => Promise<Logged>) =>
  saveAndRefresh(cache, MEALS, log);
