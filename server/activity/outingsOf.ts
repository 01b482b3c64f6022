import type { Activity, ActivityKind } from '../../src/api/activity/activities';
import type { CallerTools } from '../frame/area';
import { memberCalendar } from '../frame/memberCalendar';
import { mayUseHealth } from '../health/healthConsent';

export type Outing = Pick<
  Activity,
  'startedAt' | 'startedOn' | 'distanceMeters' | 'durationSeconds' | 'calories'
>;

const ON_A_WATCH = { run: 'run', ride: 'cycle' } as const;
const spanOf = ({ startedAt, durationSeconds }: Outing) => {
  const start = Date.parse(startedAt);
  return { start, end: start + durationSeconds * 1000 };
};

/** Of the app and of a watch, the newest first. What both have recorded counts once, as the app has it. */
export const outingsOf = (
  { db, member }: Pick<CallerTools, 'db' | 'member'>,
  kind: ActivityKind,
): Outing[] => {
  const outings: Outing[] = [...db.activities.newestOfKind(member().id, kind)];
  if (!mayUseHealth(db, member().id)) return outings;
  const { dateAt } = memberCalendar(member());
  // A watch can bring thousands: to read the dates anew for each comparison would hold up everybody.
  const taken = outings.map(spanOf);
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
    const { start, end } = spanOf(fromWatch);
    if (taken.some((other) => start < other.end && other.start < end)) continue;
    taken.push({ start, end });
    outings.push(fromWatch);
  }
  return outings.toSorted((one, other) => other.startedAt.localeCompare(one.startedAt));
};
