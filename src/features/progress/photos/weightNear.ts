import type { Measurement } from '../../../api/progress/measurements';
import { DAY_MS } from '../../../lib/dates/calendarDates';

const FARTHEST_MS = 7 * DAY_MS;

/** What the member weighed within a week of a moment, in kilograms. Of two as near, the one that is listed first. */
export const weightNear = (measurements: readonly Measurement[], moment: string): number | null => {
  let nearest: { kg: number; gap: number } | null = null;
  for (const { loggedAt, weightKg } of measurements) {
    const gap = Math.abs(Date.parse(loggedAt) - Date.parse(moment));
    if (weightKg == null || gap > FARTHEST_MS || (nearest && gap >= nearest.gap)) continue;
    nearest = { kg: weightKg, gap };
  }
  return nearest?.kg ?? null;
};
