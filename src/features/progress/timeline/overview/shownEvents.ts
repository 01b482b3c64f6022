import type { TimelineCategory, TimelineEvent } from '../../../../api/progress/timeline';

/** What happened in life itself has no filter of its own. */
export type TimelineFilter = 'all' | Exclude<TimelineCategory, 'life'>;

const AT_FIRST = 6;

/** The newest of a filter, or all of them; `hasMore` while some are left out. */
export const shownEvents = (
  events: readonly TimelineEvent[],
  filter: TimelineFilter,
  isExpanded: boolean,
) => {
  const wanted = filter === 'all' ? events : events.filter(({ category }) => category === filter);
  return {
    shown: isExpanded ? wanted : wanted.slice(0, AT_FIRST),
    hasMore: !isExpanded && wanted.length > AT_FIRST,
  };
};
