-- Runs and rides. What follows from distance, time and weight is worked out once, when they are stored.
CREATE TABLE activities (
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
  route_polyline TEXT,
  source TEXT NOT NULL,
  notes TEXT,
  UNIQUE (member_id, kind, started_at)
);
