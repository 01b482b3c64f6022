-- The member's own date on which a run or ride began, which stays when they travel. The route stays last, as it was.
CREATE TABLE new_activities (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  kind TEXT NOT NULL,
  started_at TEXT NOT NULL,
  started_on TEXT NOT NULL,
  duration_seconds INTEGER NOT NULL,
  distance_meters INTEGER NOT NULL,
  avg_pace_sec_per_km REAL,
  avg_speed_kmh REAL,
  calories INTEGER,
  elevation_gain_m INTEGER,
  source TEXT NOT NULL,
  notes TEXT,
  route_polyline TEXT,
  UNIQUE (member_id, kind, started_at)
);
INSERT INTO new_activities (
  id, member_id, kind, started_at, started_on, duration_seconds, distance_meters, avg_pace_sec_per_km, avg_speed_kmh,
  calories, elevation_gain_m, source, notes, route_polyline
)
SELECT activities.id, member_id, kind, started_at,
  date(started_at, -coalesce(tz_offset_minutes, -330) || ' minutes'), duration_seconds, distance_meters,
  avg_pace_sec_per_km, avg_speed_kmh, calories, elevation_gain_m, source, notes, route_polyline
FROM activities JOIN members ON members.id = member_id ORDER BY activities.rowid;
DROP TABLE activities;
ALTER TABLE new_activities RENAME TO activities;
