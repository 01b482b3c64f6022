import { clock } from '../../platform/clock';
import { addDays, mondayOf } from '../dates/calendarDates';
import { localDateString } from '../dates/localDate';
import type { DailySuggestion, SuggestionKind } from './suggestion';

/** The days that an answer is kept on the phone. */
export const HISTORY_DAYS = 90;
const MOST_KEPT = 200;

export type SuggestionDecision = {
  key: string;
  kind: SuggestionKind;
  /** The day on which the member answered. */
  date: string;
  outcome: 'used' | 'skipped';
  /** What was shown, and the moment of the answer. */
  title?: string;
  why?: string;
  at?: string;
};

/** Oldest first, as they are kept. */
export const pruneDecisions = (decisions: readonly SuggestionDecision[], now = clock.now()) => {
  const oldest = addDays(localDateString(now), -HISTORY_DAYS);
  return decisions.filter(({ date }) => date >= oldest).slice(-MOST_KEPT);
};

/** An answer settles an idea for the day; a "no" settles all of its kind until the week is over. */
export const isSettled = (
  { key, kind }: Pick<DailySuggestion, 'key' | 'kind'>,
  { now, decisions }: { now: Date; decisions: readonly SuggestionDecision[] },
) => {
  const today = localDateString(now);
  return decisions.some(
    (decision) =>
      (decision.key === key && decision.date === today) ||
      (decision.kind === kind &&
        decision.outcome === 'skipped' &&
        mondayOf(decision.date) === mondayOf(today)),
  );
};
