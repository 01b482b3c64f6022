import type { Measurement } from '../../../../api/progress/measurements';
import { type ComparePair, defaultComparePair } from '../comparePair';

export type CompareSide = keyof ComparePair;
export type ChosenIds = { [Side in CompareSide]?: string };

/** What the member has chosen, and for a side without a choice, or one that is gone, the usual entry. */
export const comparedPair = (entries: readonly Measurement[], chosen: ChosenIds): ComparePair | null => {
  const usual = defaultComparePair(entries);
  const entryOf = (side: CompareSide) => entries.find(({ id }) => id === chosen[side]) ?? usual?.[side];
  const [from, to] = [entryOf('from'), entryOf('to')];
  if (!from || !to) return null;
  // Whoever has chosen only one side may find the usual entry of the other on the wrong side of it.
  return from.loggedAt < to.loggedAt ? { from, to } : usual;
};

/** The first entry stays older than the second. */
export const canStandOn = (side: CompareSide, { loggedAt }: Measurement, { from, to }: ComparePair) =>
  side === 'from' ? loggedAt < to.loggedAt : loggedAt > from.loggedAt;
