import type { NutritionCalendarDay } from '../../../api/nutrition/nutritionSummary';
import { type ComplianceBand, dayCompliance } from './compliance';

/** What a month's balance counts, in the order in which it is shown. */
export const BALANCE_BANDS = ['perfect', 'close', 'under', 'over'] as const;
type BalanceBand = (typeof BALANCE_BANDS)[number];

export type MonthBalance = {
  /** By date; days without meals have none. */
  bands: ReadonlyMap<string, ComplianceBand>;
  counts: Record<BalanceBand, number>;
  averageCalories: number | null;
  countedDays: number;
};

/** Today joins the balance once it has reached its target or is over. */
export const monthBalance = (
  days: readonly NutritionCalendarDay[],
  target: number,
  today: string,
): MonthBalance => {
  const bands = new Map<string, ComplianceBand>();
  const counts = { perfect: 0, close: 0, under: 0, over: 0 };
  let countedDays = 0;
  let sum = 0;
  for (const { date, calories, mealCount } of days) {
    if (mealCount <= 0) continue;
    const band = dayCompliance(calories, target, date === today);
    bands.set(date, band);
    if (band === 'inProgress' || band === 'none') continue;
    counts[band] += 1;
    countedDays += 1;
    sum += calories;
  }
  return { bands, counts, countedDays, averageCalories: countedDays ? sum / countedDays : null };
};
