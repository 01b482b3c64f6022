-- What a member removes is only hidden: its readings stay, and whoever adds it again gets the same device back.
CREATE TABLE devices (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  provider TEXT NOT NULL,
  name TEXT NOT NULL,
  kind TEXT NOT NULL,
  status TEXT NOT NULL,
  battery_pct INTEGER,
  last_sync_at TEXT,
  last_error TEXT,
  permissions JSON NOT NULL,
  latest_run JSON,
  is_removed BOOLEAN NOT NULL,
  UNIQUE (member_id, provider, name)
);

-- What a device knows about one day of the member's own calendar.
CREATE TABLE device_samples (
  device_id TEXT NOT NULL REFERENCES devices ON DELETE CASCADE,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  date TEXT NOT NULL,
  received_at TEXT NOT NULL,
  steps INTEGER,
  active_calories INTEGER,
  active_minutes INTEGER,
  distance_m INTEGER,
  resting_hr INTEGER,
  hrv_ms INTEGER,
  spo2 INTEGER,
  stress_score INTEGER,
  respiratory_rate REAL,
  weight_kg REAL,
  body_fat_percent REAL,
  vo2max REAL,
  systolic_bp INTEGER,
  diastolic_bp INTEGER,
  sleep_hours REAL,
  sleep_start TEXT,
  sleep_end TEXT,
  sleep_in_bed_min INTEGER,
  sleep_awake_min INTEGER,
  sleep_light_min INTEGER,
  sleep_deep_min INTEGER,
  sleep_rem_min INTEGER,
  hr_min INTEGER,
  hr_max INTEGER,
  hr_avg INTEGER,
  hr_latest INTEGER,
  hr_latest_at TEXT,
  hr_hourly JSON,
  PRIMARY KEY (device_id, date)
);
CREATE INDEX device_samples_by_member ON device_samples (member_id, date);

CREATE TABLE device_workouts (
  device_id TEXT NOT NULL REFERENCES devices ON DELETE CASCADE,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  started_at TEXT NOT NULL,
  ended_at TEXT NOT NULL,
  activity TEXT NOT NULL,
  exercise_type INTEGER NOT NULL,
  title TEXT,
  distance_m INTEGER,
  active_calories INTEGER,
  avg_hr INTEGER,
  PRIMARY KEY (device_id, started_at, activity)
);
CREATE INDEX device_workouts_by_member ON device_workouts (member_id, started_at);

-- The member's consent to a source of health data.
CREATE TABLE health_connections (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  provider TEXT NOT NULL,
  status TEXT NOT NULL,
  scopes JSON NOT NULL,
  UNIQUE (member_id, provider)
);
