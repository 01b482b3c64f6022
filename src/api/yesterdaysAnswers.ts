import type { Query, QueryClient } from '@tanstack/react-query';
import { localDateString } from '../lib/dates/localDate';
import { clock } from '../platform/clock';
import { DEVICES_KEY } from './health/devices';
import { todayMindfulnessLogsQuery } from './health/mindfulnessLogs';
import { RECOVERY_KEY, readinessQuery, recoverReadinessQuery, recoverySummaryQuery } from './health/recovery';
import { todayMealLogsQuery } from './nutrition/mealLogs';
import { NUTRITION_KEY } from './nutrition/nutritionSummary';
import { todayWaterLogsQuery } from './nutrition/waterLogs';
import { checkInStatusQuery } from './progress/checkIns';
import { nextWorkoutQuery } from './training/plans';
import { refreshFollowedPrograms } from './training/programs';

/** What tells of one day without saying which. */
const OF_TODAY = [
  todayWaterLogsQuery(),
  todayMealLogsQuery(),
  todayMindfulnessLogsQuery(),
  readinessQuery(),
  recoverReadinessQuery(),
  recoverySummaryQuery(),
  checkInStatusQuery(),
];

/**
 * What comes in this soon after midnight may still tell of the day before: it left the server late, or the server's
 * clock is behind the phone's.
 */
const DOUBTFUL_MS = 2 * 60_000;

/** Whether what was fetched then tells of that date. */
export const isOfDay = (fetchedAt: number, date: string) => localDateString(fetchedAt - DOUBTFUL_MS) === date;

let lastOffset: number | undefined;

/** Whether the phone's clock has another offset than at the last look: its days begin at other moments. */
const hasTravelled = (now: Date) => {
  const offset = clock.offsetMinutes(now);
  const isElsewhere = lastOffset !== undefined && lastOffset !== offset;
  lastOffset = offset;
  return isElsewhere;
};

/**
 * Food, water, readiness and check-ins of a day that is over must not stand as today's: they are emptied and asked for
 * again. The next workout is only asked for again, because without a network the old one is what the member trains by;
 * so are the weeks of their programmes, what devices have sent, and the other figures of the Recover tab, which carry
 * their dates. After a flight, what was eaten on either side of midnight may belong to another day: until that is known,
 * the old list stands.
 * Runs whenever a day may have passed unseen: after the saved cache is restored, when the app comes back to
 * the foreground, and when a screen that shows these answers gains focus.
 */
export const dropYesterdaysAnswers = (cache: QueryClient, now = clock.now()) => {
  const today = localDateString(now);
  const predicate = ({ state }: Query) => state.data !== undefined && !isOfDay(state.dataUpdatedAt, today);
  for (const { queryKey } of OF_TODAY) {
    void cache.resetQueries({ queryKey, exact: true, predicate });
  }
  void cache.invalidateQueries({ queryKey: nextWorkoutQuery().queryKey, exact: true, predicate });
  refreshFollowedPrograms(cache, predicate);
  for (const queryKey of [RECOVERY_KEY, DEVICES_KEY]) void cache.invalidateQueries({ queryKey, predicate });
  if (!hasTravelled(now)) return;
  for (const queryKey of [...OF_TODAY.map((query) => query.queryKey), NUTRITION_KEY]) {
    void cache.invalidateQueries({ queryKey }, { cancelRefetch: false });
  }
};
