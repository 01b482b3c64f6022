import type { QueryClient } from '@tanstack/react-query';
import { isRefusal } from '../../api/http/errors';
import { recentFoodsQuery, todayMealLogsQuery } from '../../api/mealLogs';
import { NUTRITION_KEY } from '../../api/nutritionSummary';
import { withinTime } from '../../auth/withinTime';

/** The meal is logged by then: on a slow network nobody has to watch the rest. */
const LONGEST_WAIT_MS = 5000;

const refresh = async (cache: QueryClient) => {
  const changed = [todayMealLogsQuery().queryKey, recentFoodsQuery().queryKey, NUTRITION_KEY];
  const refreshed = Promise.all(changed.map((queryKey) => cache.invalidateQueries({ queryKey })));
  await withinTime(LONGEST_WAIT_MS, refreshed).catch(() => {});
};

/** Logs a meal, and has every page that shows what was eaten read it anew. */
export const logAndRefresh = async (cache: QueryClient, log: () => Promise<unknown>) => {
  try {
    await log();
  } catch (error) {
    // It may be there with only the answer lost: whoever doesn't see it logs it again.
    if (!isRefusal(error)) void refresh(cache);
    throw error;
  }
  await refresh(cache);
};
