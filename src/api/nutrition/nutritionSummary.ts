import { queryOptions } from '@tanstack/react-query';
import { clock } from '../../platform/clock';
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

/**
 * The phone's offset on a date YYYY-MM-DD, taken at noon: by then a clock that changes that night has
 * changed, so a day in the past or the future is cut at its own midnights.
 */
export const localOffsetFor = (date: string) => {
  const [year = 0, month = 1, day = 1] = date.split('-').map(Number);
  return clock.offsetMinutes(new Date(year, month - 1, day, 12));
};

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
