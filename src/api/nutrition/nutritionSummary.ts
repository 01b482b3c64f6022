import { queryOptions } from '@tanstack/react-query';
import { localOffsetFor } from '../../lib/dates/localOffsetFor';
import { apiClient } from '../http/client';
import type { Micros } from './foodEstimates';
import type { Macros, MealLog } from './mealLogs';

export type NutritionDaySummary = {
  totals?: Macros;
  meals?: MealLog[];
  nutrients?: {
    fiberG?: number | null;
    micros?: Micros | null;
    /** How many of the day's meals say more than calories and macros. */
    mealsWithNutrients?: number;
  };
};

export type NutritionCalendarDay = { date: string; calories: number; mealCount: number };

export const fetchNutritionSummary = async (date: string) =>
  (
    await apiClient.get<NutritionDaySummary>('/nutrition/summary', {
      params: { date, tzOffsetMinutes: localOffsetFor(date) },
    })
  ).data;

/** A month is YYYY-MM. */
export const fetchNutritionCalendar = async (month: string) =>
  (
    await apiClient.get<{ days: NutritionCalendarDay[] }>('/nutrition/calendar', {
      params: { month, tzOffsetMinutes: localOffsetFor(`${month}-15`) },
    })
  ).data;

/** Begins the key of every day and month. */
export const NUTRITION_KEY = ['nutrition'] as const;

export const nutritionSummaryQuery = (date: string) =>
  queryOptions({
    queryKey: [...NUTRITION_KEY, 'summary', date],
    queryFn: () => fetchNutritionSummary(date),
  });

export const nutritionCalendarQuery = (month: string) =>
  queryOptions({
    queryKey: [...NUTRITION_KEY, 'calendar', month],
    queryFn: () => fetchNutritionCalendar(month),
  });
