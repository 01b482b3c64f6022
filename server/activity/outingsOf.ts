import type { Activity, ActivityKind } from '../../src/api/activity/activities';
import type { CallerTools } from '../frame/area';
import { memberDays } from '../frame/memberDays';
import { mayUseHealth } from '../health/healthConsent';

export type Outing = Pick<
  Activity,
  'startedAt' | 'startedOn' | 'distanceMeters' | 'durationSeconds' | 'calories'
>;

const ON_A_WATCH = { run: 'run', ride: 'cycle' } as const;
const endOf = ({ startedAt, durationSeconds }: Outing) => Date.parse(startedAt) + durationSeconds * 1000;

/** Oldest first: when each began, and when the last of those up to it ended. */
const spansOf = (newestFirst: Outing[]) => {
  let lastEnd = Number.NEGATIVE_INFINITY;
  return newestFirst.toReversed().map((outing) => {
    lastEnd = Math.max(lastEnd, endOf(outing));
    return { start: Date.parse(outing.startedAt), lastEnd };
  });
};

/** Of the app and of a watch, the newest first. What both have recorded counts once, as the app has it. */
export const outingsOf = (
  { db, member }: Pick<CallerTools, 'db' | 'member'>,
  kind: ActivityKind,
): Outing[] => {
  const outings: Outing[] = [...db.activities.newestOfKind(member().id, kind)];
  if (!mayUseHealth(db, member().id)) return outings;
  const { dateAt } = memberDays(member());
  // A watch can bring thousands, and to compare each with all others would hold up everybody. They come newest first: only what
  // began next after each, and what began before it, can overlap with it.
  const before = spansOf(outings);
  let nextStart = Number.POSITIVE_INFINITY;
  for (const { activity, startedAt, endedAt, distanceM, activeCalories } of db.deviceWorkouts.since(
    member().id,
    '',
  )) {
    if (activity !== ON_A_WATCH[kind] || !distanceM) continue;
    const fromWatch: Outing = {
      startedAt,
      startedOn: dateAt(startedAt),
      distanceMeters: distanceM,
      durationSeconds: Math.round((Date.parse(endedAt) - Date.parse(startedAt)) / 1000),
      calories: activeCalories,
    };
    const start = Date.parse(startedAt);
    while (before.length && before.at(-1)!.start >= start) nextStart = before.pop()!.start;
    if (nextStart < endOf(fromWatch) || (before.at(-1)?.lastEnd ?? start) > start) continue;
    nextStart = start;
    outings.push(fromWatch);
  }
  return outings.toSorted((one, other) => other.startedAt.localeCompare(one.startedAt));
};
