-- The route stands last: to get at anything behind it, the database reads all of it.
CREATE TABLE new_activities (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  kind TEXT NOT NULL,
  started_at TEXT NOT NULL,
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
  id, member_id, kind, started_at, duration_seconds, distance_meters, avg_pace_sec_per_km, avg_speed_kmh,
  calories, elevation_gain_m, source, notes, route_polyline
)
SELECT id, member_id, kind, started_at, duration_seconds, distance_meters, avg_pace_sec_per_km, avg_speed_kmh,
  calories, elevation_gain_m, source, notes, route_polyline
FROM activities ORDER BY rowid;
DROP TABLE activities;
ALTER TABLE new_activities RENAME TO activities;
