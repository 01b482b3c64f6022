import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type {
  Activity,
  ActivityInput,
  ActivityKind,
  ActivityRange,
  ActivitySummary,
} from '../../src/api/activity/activities';
import { paceSecPerKm, speedKmh } from '../../src/lib/activity/pace';
import { addDays, mondayOf } from '../../src/lib/dates/calendarDates';
import { MAX_TEXT_LENGTH } from '../../src/lib/maxTextLength';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { memberCalendar } from '../frame/memberCalendar';
import { type BodyOf, integerFrom, moment, oneOf } from '../frame/schemas';
import { knownBody } from '../health/knownBody';
import type { StoredActivity } from '../store/activities';
import { caloriesOf, weekStarts } from './activityFigures';

const WEEKS = { '4w': 4, '12w': 12, '26w': 26, '52w': 52 } satisfies Record<ActivityRange, number>;

/** The app holds routes to 150,000 characters; one that can't be thinned further may exceed that a little. */
const MAX_ROUTE_LENGTH = 160_000;

const kind = oneOf<ActivityKind>()(['run', 'ride']);
const MOST = 1_000_000_000;
const newActivity = v.object({
  kind,
  startedAt: moment,
  durationSeconds: integerFrom(1, MOST),
  distanceMeters: integerFrom(1, MOST),
  elevationGainM: v.nullish(integerFrom(0, MOST), null),
  routePolyline: v.nullish(
    v.pipe(v.string(), v.maxLength(MAX_ROUTE_LENGTH, 'This route is too long.')),
    null,
  ),
  source: oneOf<Activity['source']>()(['tracked', 'manual']),
  notes: v.nullish(
    v.pipe(
      v.string(),
      v.maxLength(
        MAX_TEXT_LENGTH.activityNotes,
        `Notes have at most ${MAX_TEXT_LENGTH.activityNotes} characters.`,
      ),
    ),
    null,
  ),
}) satisfies BodyOf<ActivityInput>;

const shown = ({ memberId, ...activity }: StoredActivity): Activity => ({
  ...activity,
  hasRoute: activity.routePolyline !== null,
});

export const activities = area('/activities', ({ get, post, del, member, today, db }) => {
  get('/', { query: v.object({ kind: v.optional(kind) }) }, ({ query }) => ({
    items: (query.kind
      ? db.activities.newestOfKind(member().id, query.kind)
      : db.activities.newestFirst(member().id)) satisfies Activity[],
  }));

  post('/', { body: newActivity }, ({ body }) => {
    const memberId = member().id;
    const { distanceMeters, durationSeconds } = body;
    const avgSpeedKmh = speedKmh(distanceMeters, durationSeconds);
    const { weightKg } = knownBody(db, memberId);
    const figures = {
      ...body,
      routePolyline: body.routePolyline || null,
      avgPaceSecPerKm: paceSecPerKm(distanceMeters, durationSeconds),
      avgSpeedKmh,
      calories:
        weightKg && avgSpeedKmh ? caloriesOf(body.kind, avgSpeedKmh, durationSeconds, weightKg) : null,
    };
    // The answer to a first request may have been lost: whoever saves the same start again means the same activity.
    const stored = db.transaction(() => {
      const known = db.activities.find({ memberId, kind: body.kind, startedAt: body.startedAt });
      if (known) db.activities.update({ memberId, id: known.id }, figures);
      else {
        const startedOn = memberCalendar(member()).dateAt(body.startedAt);
        db.activities.insert({ memberId, id: randomUUID(), startedOn, ...figures });
      }
      return db.activities.find({ memberId, kind: body.kind, startedAt: body.startedAt })!;
    });
    return shown(stored);
  });

  const range = oneOf<ActivityRange>()(['4w', '12w', '26w', '52w']);
  get('/summary', { query: v.object({ kind, range }) }, ({ query }): ActivitySummary => {
    const weeks = weekStarts(today(member()), WEEKS[query.range]);
    const counted = db.activities.between(member().id, query.kind, weeks[0]!, addDays(weeks.at(-1)!, 7));
    const metres = new Map(weeks.map((weekStart) => [weekStart, 0]));
    for (const { startedOn, distanceMeters } of counted) {
      const weekStart = mondayOf(startedOn);
      metres.set(weekStart, metres.get(weekStart)! + distanceMeters);
    }
    const distanceMeters = counted.reduce((sum, each) => sum + each.distanceMeters, 0);
    const seconds = counted.reduce((sum, { durationSeconds }) => sum + durationSeconds, 0);
    return {
      count: counted.length,
      distanceMeters,
      avgPaceSecPerKm: paceSecPerKm(distanceMeters, seconds),
      avgSpeedKmh: speedKmh(distanceMeters, seconds),
      weeks: [...metres].map(([weekStart, distanceMeters]) => ({ weekStart, distanceMeters })),
    };
  });

  const activityOf = (id: string) => {
    const activity = db.activities.find({ memberId: member().id, id });
    if (!activity) throw notFound("We couldn't find that activity.");
    return activity;
  };
  get('/:activityId', ({ params }) => shown(activityOf(params.activityId)));
  del('/:activityId', ({ params }) => {
    const { id } = activityOf(params.activityId);
    db.activities.remove({ memberId: member().id, id });
  });
});
