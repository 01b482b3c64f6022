import type { Measurement } from '../../../api/progress/measurements';
import { DAY_MS } from '../../../lib/dates/calendarDates';

const FARTHEST_MS = 7 * DAY_MS;

/**
 * Tells what the member weighed within a week of a moment, in kilograms. Of two as near, the one that is listed first.
 * The times are read once, not again for each of hundreds of photos.
 */
export const weightsNear = (measurements: readonly Measurement[]) => {
  const weighed = measurements.flatMap(({ loggedAt, weightKg: kg }) =>
    kg == null ? [] : [{ at: Date.parse(loggedAt), kg }],
  );
  return (moment: string): number | null => {
    const wanted = Date.parse(moment);
    let nearest: { kg: number; gap: number } | null = null;
    for (const { at, kg } of weighed) {
      const gap = Math.abs(at - wanted);
      if (gap > FARTHEST_MS || (nearest && gap >= nearest.gap)) continue;
      nearest = { kg, gap };
    }
    return nearest?.kg ?? null;
  };
};
