import type { Activity } from '../../src/api/activity/activities';
import type { Sql } from './sql';

export type StoredActivity = {
  [Field in keyof Omit<Activity, 'hasRoute'>]-?: Exclude<Activity[Field], undefined>;
} & { memberId: string };

/** Without its route, which can be longer than all the rest of a history. */
export type ListedActivity = Omit<StoredActivity, 'memberId' | 'routePolyline'> & { hasRoute: boolean };

const listed = (sql: Sql, which: string) => {
  const rows = sql.all<Omit<ListedActivity, 'hasRoute'> & { hasRoute: number }>(`
    SELECT id, kind, started_at, started_on, duration_seconds, distance_meters, avg_pace_sec_per_km, avg_speed_kmh,
      calories, elevation_gain_m, source, notes, route_polyline IS NOT NULL AS has_route
    FROM activities WHERE ${which} ORDER BY started_at DESC`);
  return (...values: string[]) =>
    rows(...values).map((row): ListedActivity => ({ ...row, hasRoute: row.hasRoute === 1 }));
};

export const activityTables = (sql: Sql) => ({
  activities: {
    ...sql.table<StoredActivity>('activities'),
    newestFirst: listed(sql, 'member_id = ?'),
    newestOfKind: listed(sql, 'member_id = ? AND kind = ?'),
    dates: sql.all<{ date: string }>(
      'SELECT DISTINCT started_on AS date FROM activities WHERE member_id = ?',
    ),
    /** From the first date up to the day before the second. */
    between: sql.all<Pick<StoredActivity, 'startedOn' | 'durationSeconds' | 'distanceMeters'>>(`
      SELECT started_on, duration_seconds, distance_meters FROM activities
      WHERE member_id = ? AND kind = ? AND started_on >= ? AND started_on < ?`),
    /** For members whose phone says only now where they are: UTC minus local time. */
    beginAtOffset: sql.run(
      "UPDATE activities SET started_on = date(started_at, -? || ' minutes') WHERE member_id = ?",
    ),
  },
});
