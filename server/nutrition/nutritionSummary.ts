import * as v from 'valibot';
import type { MealLog } from '../../src/api/nutrition/mealLogs';
import type { NutritionCalendarDay, NutritionDaySummary } from '../../src/api/nutrition/nutritionSummary';
import { roundToHundredths } from '../../src/lib/roundToHundredths';
import { area } from '../frame/area';
import { memberCalendar } from '../frame/memberCalendar';
import { calendarDate, tzOffsetMinutes } from '../frame/schemas';
import { nutrientsOf } from './nutrientsOf';

const sumOf = (meals: MealLog[], figure: 'calories' | 'proteinG' | 'carbsG' | 'fatG') =>
  roundToHundredths(meals.reduce((sum, meal) => sum + (meal[figure] ?? 0), 0));

const nextMonth = (month: string) => {
  const first = new Date(`${month}-01`);
  first.setUTCMonth(first.getUTCMonth() + 1);
  return first.toISOString().slice(0, 10);
};

/** The offset is that of the day or month asked for, which may differ from today's. */
export const nutritionSummary = area('/nutrition', ({ get, member, db }) => {
  const day = v.object({ date: calendarDate, tzOffsetMinutes });
  get('/summary', { query: day }, ({ query }): NutritionDaySummary => {
    const meals = db.mealLogs.between(member().id, ...memberCalendar(query).spanOf(query.date));
    const totals = {
      calories: sumOf(meals, 'calories'),
      proteinG: sumOf(meals, 'proteinG'),
      carbsG: sumOf(meals, 'carbsG'),
      fatG: sumOf(meals, 'fatG'),
    };
    const items = db.mealLogs.itemsBetween(member().id, ...memberCalendar(query).spanOf(query.date));
    return { totals, meals, nutrients: nutrientsOf(items.map((meal) => meal.items)) };
  });

  const month = v.pipe(v.string(), v.regex(/^\d{4}-(0[1-9]|1[0-2])$/));
  get('/calendar', { query: v.object({ month, tzOffsetMinutes }) }, ({ query }) => {
    const { dateAt, startOf } = memberCalendar(query);
    const span = [startOf(`${query.month}-01`), startOf(nextMonth(query.month))] as const;
    const days = new Map<string, NutritionCalendarDay>();
    for (const { loggedAt, calories } of db.mealLogs.between(member().id, ...span)) {
      const date = dateAt(loggedAt);
      const known = days.get(date) ?? { date, calories: 0, mealCount: 0 };
      days.set(date, { date, calories: known.calories + calories, mealCount: known.mealCount + 1 });
    }
    return { days: [...days.values()] };
  });
});
