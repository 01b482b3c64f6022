CREATE TABLE water_logs (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  glasses INTEGER NOT NULL,
  logged_at TEXT NOT NULL
);
CREATE INDEX water_logs_by_member ON water_logs (member_id, logged_at);

CREATE TABLE meal_logs (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  meal_type TEXT NOT NULL,
  name TEXT NOT NULL,
  calories INTEGER NOT NULL,
  protein_g REAL,
  carbs_g REAL,
  fat_g REAL,
  source TEXT NOT NULL,
  logged_at TEXT NOT NULL
);
CREATE INDEX meal_logs_by_member ON meal_logs (member_id, logged_at);

CREATE TABLE measurements (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  logged_at TEXT NOT NULL,
  weight_kg REAL,
  body_fat_percent REAL,
  neck_cm REAL,
  shoulders_cm REAL,
  chest_cm REAL,
  upper_back_cm REAL,
  bicep_left_cm REAL,
  bicep_right_cm REAL,
  forearm_left_cm REAL,
  forearm_right_cm REAL,
  waist_cm REAL,
  hips_cm REAL,
  thigh_left_cm REAL,
  thigh_right_cm REAL,
  calf_left_cm REAL,
  calf_right_cm REAL
);
CREATE INDEX measurements_by_member ON measurements (member_id, logged_at);

-- What the member wrote down about one day of their own calendar.
CREATE TABLE recovery_logs (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  date TEXT NOT NULL,
  resting_heart_rate REAL,
  sleep_hours REAL,
  hrv_ms REAL,
  soreness REAL,
  energy_level REAL,
  notes TEXT,
  sleep_start TEXT,
  sleep_end TEXT,
  logged_at TEXT NOT NULL,
  UNIQUE (member_id, date)
);

-- Times and dates are those of the member's phone.
CREATE TABLE reminders (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  category TEXT NOT NULL,
  label TEXT NOT NULL,
  hour INTEGER NOT NULL,
  minute INTEGER NOT NULL,
  days_of_week JSON NOT NULL,
  play_sound BOOLEAN NOT NULL,
  is_enabled BOOLEAN NOT NULL,
  start_date TEXT,
  end_date TEXT
);
CREATE INDEX reminders_by_member ON reminders (member_id);
