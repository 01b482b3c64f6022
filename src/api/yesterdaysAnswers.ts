import { hashKey, type QueryClient } from '@tanstack/react-query';
import { localDateString } from '../lib/dates/localDate';
import { clock } from '../platform/clock';
import { DEVICES_KEY } from './health/devices';
import { todayMindfulnessLogsQuery } from './health/mindfulnessLogs';
import { RECOVERY_KEY, readinessQuery, recoverReadinessQuery, recoverySummaryQuery } from './health/recovery';
import { todayMealLogsQuery } from './nutrition/mealLogs';
import { NUTRITION_KEY } from './nutrition/nutritionSummary';
import { todayWaterLogsQuery } from './nutrition/waterLogs';
import { checkInStatusQuery } from './progress/checkIns';
import { PLANS_KEY } from './training/plans';
import { myProgramsQuery, PROGRAM_KEY, profileProgramsQuery } from './training/programs';

/** What tells of one day without saying which. */
const OF_TODAY = new Set(
  [
    todayWaterLogsQuery(),
    todayMealLogsQuery(),
    todayMindfulnessLogsQuery(),
    readinessQuery(),
    recoverReadinessQuery(),
    recoverySummaryQuery(),
    checkInStatusQuery(),
  ].map(({ queryKey }) => hashKey(queryKey)),
);

/** The families, by the first word of their keys, whose answers begin or end with the day on which they were asked for. */
const DATED = new Set<unknown>(
  [
    PLANS_KEY,
    PROGRAM_KEY,
    myProgramsQuery().queryKey,
    profileProgramsQuery().queryKey,
    RECOVERY_KEY,
    DEVICES_KEY,
    NUTRITION_KEY,
  ].map(([family]) => family),
);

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
 * Food, water, readiness and check-ins of a day that is over must not stand as today's: they are emptied. What carries its
 * dates stands until there is a newer answer, and so does the next workout, by which members train without a network, too.
 * After a flight, what was eaten on either side of midnight may belong to another day: until that is known, the old list
 * stands.
 *
 * Nothing is asked for here, where nobody knows what is on show.
 */
export const dropYesterdaysAnswers = (cache: QueryClient, now = clock.now()) => {
  const today = localDateString(now);
  const isElsewhere = hasTravelled(now);
  // Each page that is seen comes by here: one look at each answer has to do.
  for (const query of cache.getQueryCache().getAll()) {
    // The clock was set back: the answer would count as fresh until that time comes again.
    if (query.state.dataUpdatedAt > now.getTime()) query.invalidate();
    const isOfToday = OF_TODAY.has(query.queryHash);
    if (query.state.data === undefined || !(isOfToday || DATED.has(query.queryKey[0]))) continue;
    const isOld = !isOfDay(query.state.dataUpdatedAt, today);
    if (isOld && isOfToday) query.reset();
    else if (isOld || isElsewhere) query.invalidate();
  }
};
