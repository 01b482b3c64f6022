/** A stretch of a ring, in fractions of the whole, clockwise from the top. */
export type RingArc = { from: number; share: number; color: string };

type Slice = { value: number; color: string };

/** Lays the slices end to end; one without a positive value takes no room. */
export const sliceArcs = (slices: Slice[]): RingArc[] => {
  const total = slices.reduce((sum, { value }) => sum + Math.max(0, value), 0);
  let from = 0;
  return slices.flatMap(({ value, color }) => {
    if (!(value > 0)) return [];
    const arc = { from, share: value / total, color };
    from += arc.share;
    return [arc];
  });
};

/** Callers divide by a goal that may be zero, so this may not be a number at all. */
export const progressArcs = (progress: number, color: string): RingArc[] =>
  progress > 0 ? [{ from: 0, share: Math.min(1, progress), color }] : [];
