import type { Measurement } from '../../../api/progress/measurements';
import { DAY_MS } from '../../../lib/dates/calendarDates';
import { oldestFirst } from './measurementChanges';
import { tapeCount } from './measurementParts';

export type ComparePair = { from: Measurement; to: Measurement };

/** Four weeks, less the days by which people miss them. */
const APART_MS = (28 - 3) * DAY_MS;
/** Entries with as many parts say more about a body than those with one or two. */
const MANY_PARTS = 3;

/** The two entries to compare until the member picks others: the newest, and the last one about four weeks before it. */
export const defaultComparePair = (entries: readonly Measurement[]): ComparePair | null => {
  const measured = oldestFirst(entries).filter((entry) => tapeCount(entry) > 0);
  const full = measured.filter((entry) => tapeCount(entry) >= MANY_PARTS);
  const pool = full.length >= 2 ? full : measured;
  const to = pool.at(-1);
  const earlier = pool.slice(0, -1);
  if (!to || !earlier.length) return null;
  const limit = Date.parse(to.loggedAt) - APART_MS;
  const longBefore = earlier.filter(({ loggedAt }) => Date.parse(loggedAt) <= limit);
  return { from: longBefore.at(-1) ?? earlier[0]!, to };
};
