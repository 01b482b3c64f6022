import type { TimelineEvent } from '../../../src/api/progress/timeline';

export type JourneyEvent = TimelineEvent & {
  /** The member's own date then: a workout around midnight stays in the month in which it began. */
  date: string;
  /** Shared by events of which each goes beyond the one before it; for records, the exercise's id. */
  series: string;
};
