CREATE TABLE profile_photos (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  image_data TEXT NOT NULL
);

CREATE TABLE consents (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  type TEXT NOT NULL,
  granted BOOLEAN NOT NULL,
  updated_at TEXT NOT NULL,
  PRIMARY KEY (member_id, type)
);

-- One row for each professional who works with the member; it ends with their work.
CREATE TABLE sharing (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  professional_id TEXT NOT NULL,
  professional_full_name TEXT NOT NULL,
  steps BOOLEAN NOT NULL,
  food_logs BOOLEAN NOT NULL,
  sleep_recovery BOOLEAN NOT NULL,
  workouts BOOLEAN NOT NULL,
  body_progress BOOLEAN NOT NULL,
  PRIMARY KEY (member_id, professional_id)
);

-- A device that is signed out gets no more messages.
CREATE TABLE push_tokens (
  token SECRET TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  session_id TEXT NOT NULL REFERENCES sessions ON DELETE CASCADE,
  platform TEXT NOT NULL
);
CREATE INDEX push_tokens_by_member ON push_tokens (member_id);
CREATE INDEX push_tokens_by_session ON push_tokens (session_id);

CREATE TABLE notifications (
  -- Their order, also among those of the same moment.
  number INTEGER PRIMARY KEY,
  id TEXT NOT NULL UNIQUE,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  kind TEXT NOT NULL,
  title TEXT NOT NULL,
  body TEXT NOT NULL,
  created_at TEXT NOT NULL,
  read_at TEXT,
  deep_link TEXT
);
CREATE INDEX notifications_by_member ON notifications (member_id, number);

-- The master switch is the member's own notifications_enabled.
CREATE TABLE notification_preferences (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  workout_reminders BOOLEAN NOT NULL,
  meal_reminders BOOLEAN NOT NULL,
  hydration_reminders BOOLEAN NOT NULL,
  coach_messages BOOLEAN NOT NULL,
  billing BOOLEAN NOT NULL,
  marketing BOOLEAN NOT NULL,
  quiet_hours_start TEXT,
  quiet_hours_end TEXT,
  frequency_cap INTEGER
);

-- The latest one of each member. What has expired keeps its row, without the archive.
CREATE TABLE data_exports (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  id TEXT NOT NULL UNIQUE,
  created_at TEXT NOT NULL,
  expires_at TEXT NOT NULL,
  groups JSON NOT NULL,
  zip_size INTEGER NOT NULL,
  archive SECRET BLOB
);
