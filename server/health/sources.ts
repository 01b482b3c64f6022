import { groupBy } from '../../src/lib/groupBy';

/** Lists of sources stand as the database gives them: newest date first, then the one that counts most. */
type Dated = { date: string };

/** The source of the newest figure of a kind. */
export const latestWith = <Source extends Dated, Field extends keyof Source>(
  sources: Source[],
  field: Field,
) => {
  const known = sources.filter((source) => source[field] !== null);
  return known[0] as (Source & { [Name in Field]: NonNullable<Source[Name]> }) | undefined;
};

/**
 * The same for what is counted through the day. A phone and a watch count the same steps, so the highest figure of
 * the day holds, never the sum.
 */
export const highestWith = <Source extends Dated, Field extends keyof Source>(
  sources: Source[],
  field: Field,
) => {
  const latest = latestWith(sources, field);
  if (!latest) return undefined;
  const sameDay = sources.filter(({ date }) => date === latest.date) as (typeof latest)[];
  return sameDay.reduce((best, source) => (source[field] > best[field] ? source : best), latest);
};

/** Each date with its sources, in the order in which they come. */
export const byDate = <Source extends Dated>(sources: Source[]) => groupBy(sources, ({ date }) => date);
