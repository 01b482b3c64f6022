import type { QueryClient } from '@tanstack/react-query';
import { isRefusal } from '../../api/http/errors';
import { MEAL_LOGS_KEY, recentFoodsQuery } from '../../api/nutrition/mealLogs';
import { NUTRITION_KEY } from '../../api/nutrition/nutritionSummary';
import { withinTime } from '../../lib/withinTime';

/** The meal is logged by then: on a slow network nobody has to watch the rest. */
const LONGEST_WAIT_MS = 5000;

/** Has every page that shows what was eaten read it anew. */
export const refreshMeals = async (cache: QueryClient) => {
  const changed = [MEAL_LOGS_KEY, recentFoodsQuery().queryKey, NUTRITION_KEY];
  const refreshed = Promise.all(changed.map((queryKey) => cache.invalidateQueries({ queryKey })));
  await withinTime(LONGEST_WAIT_MS, refreshed).catch(() => {});
};

/** Logs a meal, and leaves no page with the day as it was before. */
export const logAndRefresh = async (cache: QueryClient, log: () => Promise<unknown>) => {
  try {
    await log();
  } catch (error) {
    // It may be there with only the answer lost: whoever doesn't see it logs it again.
    if (!isRefusal(error)) void refreshMeals(cache);
    throw error;
  }
  await refreshMeals(cache);
};
