CREATE TABLE assessments (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  gender TEXT,
  date_of_birth TEXT,
  age INTEGER,
  weight_kg REAL,
  height_cm REAL,
  goals JSON NOT NULL,
  target_weight_kg REAL,
  training_level TEXT,
  diet_type TEXT,
  allergens JSON NOT NULL,
  training_days_per_week INTEGER,
  session_length_minutes INTEGER,
  equipment_context TEXT,
  body_fat_percent REAL,
  waist_cm REAL,
  hips_cm REAL
);

-- Used only while the member's consent to it is granted.
CREATE TABLE health_answers (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  medical_conditions JSON NOT NULL,
  injuries JSON NOT NULL,
  skipped_at TEXT
);

-- What the assessment and the workout settings both show and change.
CREATE TABLE training_preferences (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  training_days JSON NOT NULL,
  -- NULL while nothing is known about it.
  equipment JSON
);

-- A failed build stands beside the plan that the member has, until one succeeds.
CREATE TABLE plans (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  status TEXT NOT NULL,
  program_id TEXT,
  rationale TEXT,
  failure_reason TEXT,
  -- The weekdays that its workouts lie on; NULL where the programme has numbered days or none.
  training_days JSON,
  -- The member's own date.
  started_on TEXT NOT NULL,
  created_at TEXT NOT NULL,
  UNIQUE (member_id, status)
);

-- What a developer or a journey makes go wrong for one member.
CREATE TABLE forced_failures (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  name TEXT NOT NULL,
  PRIMARY KEY (member_id, name)
);
