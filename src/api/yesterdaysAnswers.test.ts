import { dehydrate, hydrate, QueryClient } from '@tanstack/react-query';
import { resetClock, setZone } from '../platform/clock.fake';
import { todayMindfulnessLogsQuery } from './health/mindfulnessLogs';
import {
  readinessQuery,
  recoverReadinessQuery,
  recoverySummaryQuery,
  recoveryTrendsQuery,
} from './health/recovery';
import { todayMealLogsQuery } from './nutrition/mealLogs';
import { todayWaterLogsQuery } from './nutrition/waterLogs';
import { checkInStatusQuery } from './progress/checkIns';
import { nextWorkoutQuery } from './training/plans';
import { programProgressQuery } from './training/programs';
import { dropYesterdaysAnswers } from './yesterdaysAnswers';

/** Kept in memory only. */
const RECOVERY = {
  readiness: readinessQuery().queryKey,
  recoverReadiness: recoverReadinessQuery().queryKey,
  summary: recoverySummaryQuery().queryKey,
  mindfulness: todayMindfulnessLogsQuery().queryKey,
  checkIns: checkInStatusQuery().queryKey,
};

const KEYS = {
  water: todayWaterLogsQuery().queryKey,
  meals: todayMealLogsQuery().queryKey,
  workout: nextWorkoutQuery().queryKey,
  program: programProgressQuery('p1').queryKey,
  trends: recoveryTrendsQuery(14).queryKey,
  history: ['workoutHistory'],
};

const cacheOf = (updatedAt: Date) => {
  const cache = new QueryClient({
    defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY, staleTime: Number.POSITIVE_INFINITY } },
  });
  for (const queryKey of Object.values({ ...KEYS, ...RECOVERY })) {
    cache.setQueryData<unknown>(queryKey, 'old', { updatedAt: updatedAt.getTime() });
  }
  return cache;
};

/** What a start finds on the phone. */
const restarted = (cache: QueryClient) => {
  const next = cacheOf(new Date());
  next.clear();
  hydrate(next, JSON.parse(JSON.stringify(dehydrate(cache))));
  return next;
};

// Local times: the test run's zone is New York, where 23:59 is already the next day in UTC.
test.each([
  ['a minute ago, before midnight', 'dropped', new Date(2026, 2, 4, 23, 59), new Date(2026, 2, 5, 0, 0)],
  ['a moment after midnight', 'dropped', new Date(2026, 2, 5, 0, 1), new Date(2026, 2, 5, 7)],
  ['this morning', 'kept', new Date(2026, 2, 4, 0, 2), new Date(2026, 2, 4, 23, 59)],
  ['the same date of last month', 'dropped', new Date(2026, 1, 4, 9), new Date(2026, 2, 4, 9)],
])('answers of %s are %s', (_, outcome, updatedAt, now) => {
  for (const cache of [cacheOf(updatedAt), restarted(cacheOf(updatedAt))]) {
    dropYesterdaysAnswers(cache, now);
    const left = outcome === 'dropped' ? undefined : 'old';
    expect(cache.getQueryData(KEYS.water)).toBe(left);
    expect(cache.getQueryData(KEYS.meals)).toBe(left);
    for (const queryKey of Object.values(RECOVERY)) expect(cache.getQueryData(queryKey)).toBe(left);
    for (const queryKey of [KEYS.workout, KEYS.program, KEYS.trends]) {
      expect(cache.getQueryData(queryKey)).toBe('old');
      expect(cache.getQueryState(queryKey)?.isInvalidated).toBe(outcome === 'dropped');
    }
    expect(cache.getQueryState(KEYS.history)?.isInvalidated).toBe(false);
  }
});

test('what came before the clock was set back is asked for anew, whatever it tells of', () => {
  const cache = cacheOf(new Date(2026, 2, 4, 19));
  const isAskedFor = () => cache.getQueryState(KEYS.history)?.isInvalidated;
  dropYesterdaysAnswers(cache, new Date(2026, 2, 4, 19));
  expect(isAskedFor()).toBe(false);
  dropYesterdaysAnswers(cache, new Date(2026, 2, 4, 17, 30));
  expect(isAskedFor()).toBe(true);
});

test('after a flight the day is asked for anew, and stands as it was until then', () => {
  const now = new Date(2026, 2, 4, 20);
  const cache = cacheOf(new Date(2026, 2, 4, 19));
  const isAskedFor = () => cache.getQueryState(KEYS.meals)?.isInvalidated;
  dropYesterdaysAnswers(cache, now);
  expect(isAskedFor()).toBe(false);
  setZone('Asia/Kolkata', -330);
  dropYesterdaysAnswers(cache, now);
  resetClock();
  expect(isAskedFor()).toBe(true);
  expect(cache.getQueryData(KEYS.meals)).toBe('old');
});
