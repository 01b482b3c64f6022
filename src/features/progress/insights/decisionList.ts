import type { SuggestionDecision } from '../../../lib/suggestions/decisions';

export type DecisionFilter = 'all' | SuggestionDecision['outcome'];

/** No two have both alike. */
export const idOf = ({ key, date }: SuggestionDecision) => `${key}|${date}`;

/** Older entries lack the moment. */
const momentOf = ({ at, date }: SuggestionDecision) => at ?? `${date}T00:00:00`;

/** Newest first. */
export const newestFirst = (decisions: readonly SuggestionDecision[]) =>
  [...decisions].sort((one, other) =>
    momentOf(one) === momentOf(other) ? 0 : momentOf(one) < momentOf(other) ? 1 : -1,
  );

export const countsOf = (decisions: readonly SuggestionDecision[]): Record<DecisionFilter, number> => {
  const used = decisions.filter(({ outcome }) => outcome === 'used').length;
  return { all: decisions.length, used, skipped: decisions.length - used };
};
