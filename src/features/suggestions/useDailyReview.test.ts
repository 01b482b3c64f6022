import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { later, startFakeServer, stopFakeServer } from '../../api/http/fakeServer';
import { createTestCache } from '../../api/http/testCache';
import { workoutHistoryQuery } from '../../api/training/workoutHistory';
import { DAY_MS } from '../../lib/dates/calendarDates';
import { dailyReviewStore } from './dailyReviewStore';
import { useDailyReview } from './useDailyReview';

test('no idea rests on the workouts of days ago while newer ones are on their way', async () => {
  const history = later<[number, object]>();
  startFakeServer(({ line }) => (line.includes('/workout-sessions') ? history.promise : [200, {}]));
  const cache = createTestCache();
  cache.setQueryData(workoutHistoryQuery().queryKey, [], { updatedAt: Date.now() - 5 * DAY_MS });
  await dailyReviewStore.memberReady('asha');
  const { result } = renderHook(useDailyReview, {
    wrapper: ({ children }: PropsWithChildren) =>
      createElement(QueryClientProvider, { client: cache }, children),
  });
  await waitFor(() => expect(cache.isFetching()).toBe(1));
  expect(result.current.ready).toBe(false);
  await act(async () => history.give([200, { items: [] }]));
  await waitFor(() => expect(result.current.ready).toBe(true));
  stopFakeServer();
});
