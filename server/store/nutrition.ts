import type { MealLog, RecentFood } from '../../src/api/mealLogs';
import type { WaterLog } from '../../src/api/waterLogs';
import type { Sql } from '../frame/sql';

export const nutritionTables = (sql: Sql) => ({
  waterLogs: {
    ...sql.table<WaterLog & { memberId: string }>('water_logs'),
    /** From the first moment up to the second, oldest first. */
    between: sql.all<WaterLog>(`
      SELECT id, glasses, logged_at FROM water_logs
      WHERE member_id = ? AND logged_at >= ? AND logged_at < ? ORDER BY logged_at, rowid`),
  },
  mealLogs: {
    ...sql.table<MealLog & { memberId: string }>('meal_logs'),
    /** From the first moment up to the second, oldest first. */
    between: sql.all<MealLog>(`
      SELECT id, name, meal_type, calories, protein_g, carbs_g, fat_g, logged_at, source FROM meal_logs
      WHERE member_id = ? AND logged_at >= ? AND logged_at < ? ORDER BY logged_at, rowid`),
    /** Each name once, as it was last logged; the latest first. */
    recentFoods: sql.all<RecentFood>(`
      SELECT name, calories, coalesce(protein_g, 0) AS protein_g, coalesce(carbs_g, 0) AS carbs_g,
        coalesce(fat_g, 0) AS fat_g
      FROM (SELECT *, max(rowid) AS latest FROM meal_logs WHERE member_id = ? GROUP BY name)
      ORDER BY latest DESC LIMIT ?`),
  },
});
