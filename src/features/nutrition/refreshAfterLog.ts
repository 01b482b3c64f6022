import type { QueryClient } from '@tanstack/react-query';
import { recentFoodsQuery, todayMealLogsQuery } from '../../api/mealLogs';
import { NUTRITION_KEY } from '../../api/nutritionSummary';
import { withinTime } from '../../auth/withinTime';

/** The meal is logged by then: on a slow network nobody has to watch the rest. */
const LONGEST_WAIT_MS = 5000;

/** Has every page that shows what was eaten read it anew. */
export const refreshAfterLog = async (cache: QueryClient) => {
  const changed = [todayMealLogsQuery().queryKey, recentFoodsQuery().queryKey, NUTRITION_KEY];
  const refreshed = Promise.all(changed.map((queryKey) => cache.invalidateQueries({ queryKey })));
  await withinTime(LONGEST_WAIT_MS, refreshed).catch(() => {});
};
