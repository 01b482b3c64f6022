import type { InsightCard } from '../../../src/api/progress/progress';
import type { Member } from '../../store/accounts';
import type { Db } from '../../store/database';

export type Known = { db: Db; member: Member; today: string };

/** Nothing where the logs don't support a card. */
export type Insight = (known: Known) => InsightCard | undefined;

/** How much must be logged before a card says something, and what is worth one. */
export const INSIGHT_THRESHOLDS = {
  goal: { weighIns: 2, percent: 10 },
  /**
   * A weight differs from one morning to the next by itself: at either end of the time, several weigh-ins count together.
   */
  plateau: { weeks: 4, weighIns: 4, daysApart: 20, atEachEnd: 2, changeKg: 0.3, rangeKg: 1 },
  strength: { weeks: 8, rises: 2 },
  sleep: { nights: 3, change: 0.1 },
  recovery: { days: 7, entries: 3, soreness: 4, energy: 2 },
};

/** "1 set", "3 sets". */
export const formatCount = (count: number, thing: string) => `${count} ${thing}${count === 1 ? '' : 's'}`;
