import { QueryClient } from '@tanstack/react-query';
import { startFakeServer, stopFakeServer } from '../../api/http/fakeServer';
import { logMeal, todayMealLogsQuery } from '../../api/nutrition/mealLogs';
import { logAndRefresh } from './logAndRefresh';

afterEach(stopFakeServer);

test.each([
  ['was logged', [200, {}], true],
  ['may be there, since no answer came', 'no answer', true],
  ['was refused', [422], false],
] as const)('the day is read anew for a meal that %s', async (_, answer, isRefreshed) => {
  startFakeServer(() => (answer === 'no answer' ? answer : [answer[0], answer[1]]));
  const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  const { queryKey } = todayMealLogsQuery();
  cache.setQueryData(queryKey, []);
  const logging = logAndRefresh(cache, () => logMeal({ mealType: 'lunch', name: 'Thali', calories: 650 }));
  await logging.catch(() => {});
  expect(cache.getQueryState(queryKey)?.isInvalidated).toBe(isRefreshed);
});
