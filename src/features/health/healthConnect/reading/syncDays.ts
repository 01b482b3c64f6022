import { localDateString } from '../../../../lib/dates/localDate';
import { clock } from '../../../../platform/clock';

const MOST_DAYS = 90;

/** A day of the phone's calendar, from midnight to midnight: 23 or 25 hours where the clocks change. */
export type SyncDay = { date: string; start: string; end: string };

/** Oldest first, with today as the last. */
export const lastDays = (count: number, now = clock.now()): SyncDay[] => {
  const days = Math.min(MOST_DAYS, Math.max(1, Math.floor(count)));
  const midnight = (daysAgo: number) => new Date(now.getFullYear(), now.getMonth(), now.getDate() - daysAgo);
  return Array.from({ length: days }, (_, index) => {
    const daysAgo = days - 1 - index;
    const start = midnight(daysAgo);
    return {
      date: localDateString(start),
      start: start.toISOString(),
      end: midnight(daysAgo - 1).toISOString(),
    };
  });
};
