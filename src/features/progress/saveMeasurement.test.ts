import { QueryClient } from '@tanstack/react-query';
import { startFakeServer, stopFakeServer } from '../../api/http/fakeServer';
import { nutritionTargetsQuery } from '../../api/nutrition/nutritionTargets';
import { healthspanQuery } from '../../api/progress/healthspan';
import { measurementsQuery } from '../../api/progress/measurements';
import { nextWorkoutQuery } from '../../api/training/plans';
import { saveMeasurement } from './saveMeasurement';

afterEach(stopFakeServer);

test('an entry whose answer was lost still renews what follows from it', async () => {
  startFakeServer(() => 'no answer');
  const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  const keys = [measurementsQuery(), healthspanQuery(), nutritionTargetsQuery(), nextWorkoutQuery()].map(
    ({ queryKey }) => queryKey,
  );
  for (const key of keys) cache.setQueryData(key, []);
  await expect(saveMeasurement(cache, { waistCm: 82 })).rejects.toThrow();
  expect(keys.map((key) => cache.getQueryState(key)?.isInvalidated)).toEqual([true, true, true, true]);
});
