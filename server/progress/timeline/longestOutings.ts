import type { ActivityKind } from '../../../src/api/activity/activities';
import type { ProgressionPoint } from '../../../src/api/progress/timeline';
import { roundToHundredths } from '../../../src/lib/roundToHundredths';
import { roundToTenths } from '../../../src/lib/roundToTenths';
import { englishDate } from '../../frame/englishDate';
import type { ListedActivity } from '../../store/activities';
import type { JourneyEvent } from './journeyEvent';

type Outing = Pick<ListedActivity, 'id' | 'kind' | 'startedAt' | 'startedOn' | 'distanceMeters' | 'source'>;

/** Runs and rides that were longer than all of their kind before; the first is none. They come oldest first. */
export const longestOutings = (outings: readonly Outing[]) => {
  const longest = new Map<ActivityKind, { first: ProgressionPoint; best: ProgressionPoint; on: string }>();
  return outings.flatMap(({ id, kind, startedAt, startedOn, distanceMeters, source }): JourneyEvent[] => {
    const current = { value: roundToHundredths(distanceMeters / 1000), at: startedAt };
    const before = longest.get(kind);
    if (before && current.value <= before.best.value) return [];
    longest.set(kind, { first: before?.first ?? current, best: current, on: startedOn });
    if (!before) return [];
    const { first, best, on } = before;
    return [
      {
        id: `longest:${id}`,
        category: 'cardio',
        type: 'cardio',
        title: `Longest ${kind}: ${current.value} km`,
        detail: `Your longest before was ${best.value} km, on ${englishDate(on)}.`,
        occurredAt: startedAt,
        evidence: 'measured',
        source: source === 'tracked' ? 'GPS' : 'Typed in',
        progression: {
          unit: 'km',
          first,
          previous: best,
          current,
          percentChange: best.value ? roundToTenths((current.value / best.value - 1) * 100) || null : null,
        },
        date: startedOn,
        series: `longest:${kind}`,
      },
    ];
  });
};
