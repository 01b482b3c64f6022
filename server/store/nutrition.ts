import type { FoodEstimate, FoodEstimateItem } from '../../src/api/nutrition/foodEstimates';
import type { Macros, MealLog, MealType, RecentFood } from '../../src/api/nutrition/mealLogs';
import type { MealPlanItem } from '../../src/api/nutrition/mealPlans';
import type { RecipeRating } from '../../src/api/nutrition/recipes';
import type { SavedMeal } from '../../src/api/nutrition/savedMeals';
import type { WaterLog } from '../../src/api/nutrition/waterLogs';
import { loggedDates } from './loggedDates';
import type { Sql } from './sql';

type OfMember = { memberId: string };
type StoredMealLog = MealLog & OfMember & { items: FoodEstimateItem[] | null };
type StoredEstimate = OfMember & {
  [Field in Exclude<keyof FoodEstimate, 'status' | 'failureReason' | 'items'>]-?: Exclude<
    FoodEstimate[Field],
    undefined
  >;
} & { calories: number; items: FoodEstimateItem[] | null };
export type CoachTargets = OfMember & Macros & { professionalId: string; note: string | null };

export type StoredMealPlan = OfMember & { createdAt: string; durationDays: number };
export type StoredPlanItem = OfMember &
  Pick<MealPlanItem, 'id' | 'dayNumber' | 'mealType' | 'recipeId' | 'setByCoach' | 'note'>;

export const nutritionTables = (sql: Sql) => ({
  waterLogs: {
    ...sql.table<WaterLog & OfMember>('water_logs'),
    dates: loggedDates(sql, 'water_logs'),
    /** From the first moment up to the second, oldest first. */
    between: sql.all<WaterLog>(`
      SELECT id, glasses, logged_at FROM water_logs
      WHERE member_id = ? AND logged_at >= ? AND logged_at < ? ORDER BY logged_at, rowid`),
  },
  mealLogs: {
    ...sql.table<StoredMealLog>('meal_logs'),
    dates: loggedDates(sql, 'meal_logs'),
    /** From the first moment up to the second, oldest first. */
    between: sql.all<MealLog>(`
      SELECT id, name, meal_type, calories, protein_g, carbs_g, fat_g, logged_at, source FROM meal_logs
      WHERE member_id = ? AND logged_at >= ? AND logged_at < ? ORDER BY logged_at, rowid`),
    /** The foods of those that were estimated. */
    itemsBetween: sql.all<{ items: FoodEstimateItem[] }>(`
      SELECT items FROM meal_logs
      WHERE member_id = ? AND logged_at >= ? AND logged_at < ? AND items IS NOT NULL`),
    /** Each name once, as it was last logged; the latest first. */
    recentFoods: sql.all<RecentFood>(`
      SELECT name, calories, coalesce(protein_g, 0) AS protein_g, coalesce(carbs_g, 0) AS carbs_g,
        coalesce(fat_g, 0) AS fat_g
      FROM meal_logs WHERE rowid IN (
        SELECT max(rowid) AS latest FROM meal_logs WHERE member_id = ? GROUP BY name ORDER BY latest DESC LIMIT ?
      )
      ORDER BY rowid DESC`),
    /** What the member ate at one meal of the day since a moment, the latest first. */
    namesAt: (memberId: string, mealType: MealType, since: string) =>
      sql
        .all<{ name: string }>(`
          SELECT name FROM meal_logs WHERE member_id = ? AND meal_type = ? AND logged_at >= ?
          ORDER BY logged_at DESC, rowid DESC LIMIT 200`)(memberId, mealType, since)
        .map(({ name }) => name),
  },
  foodEstimates: {
    ...sql.table<StoredEstimate>('food_estimates'),
    removeBefore: sql.run('DELETE FROM food_estimates WHERE member_id = ? AND created_at < ?'),
  },
  savedMeals: {
    ...sql.table<SavedMeal & OfMember>('saved_meals'),
    latestFirst: sql.all<SavedMeal>(`
      SELECT id, name, calories, protein_g, carbs_g, fat_g FROM saved_meals
      WHERE member_id = ? ORDER BY rowid DESC`),
  },
  savedRecipes: {
    ...sql.table<OfMember & { recipeId: string }>('saved_recipes'),
    latestFirst: sql.all<{ recipeId: string }>(
      'SELECT recipe_id FROM saved_recipes WHERE member_id = ? ORDER BY rowid DESC',
    ),
  },
  recipeRatings: sql.table<OfMember & { recipeId: string; rating: RecipeRating }>('recipe_ratings'),
  mealPlans: sql.table<StoredMealPlan>('meal_plans'),
  mealPlanItems: sql.table<StoredPlanItem>('meal_plan_items'),
  mealCoaches: sql.table<OfMember & { professionalId: string }>('meal_coaches'),
  coachTargets: sql.table<CoachTargets>('coach_targets'),
});
