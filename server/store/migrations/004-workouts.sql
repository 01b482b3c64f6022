CREATE TABLE workout_settings (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  preferred_duration_minutes INTEGER NOT NULL,
  weight_unit TEXT NOT NULL,
  rest_timer_seconds INTEGER NOT NULL,
  auto_start_rest BOOLEAN NOT NULL,
  audio_coaching BOOLEAN NOT NULL,
  countdown_sound BOOLEAN NOT NULL,
  keep_screen_awake BOOLEAN NOT NULL,
  auto_deload_week BOOLEAN NOT NULL
);

CREATE TABLE exercise_rests (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  exercise_id TEXT NOT NULL,
  rest_seconds INTEGER NOT NULL,
  PRIMARY KEY (member_id, exercise_id)
);

-- Names are kept as they were on the day.
CREATE TABLE workout_sessions (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  workout_id TEXT NOT NULL,
  workout_name TEXT NOT NULL,
  program_name TEXT,
  status TEXT NOT NULL,
  started_at TEXT NOT NULL,
  completed_at TEXT,
  current_exercise_index INTEGER NOT NULL,
  feel TEXT
);
CREATE INDEX workout_sessions_by_member ON workout_sessions (member_id, started_at);

-- What a session consists of. Once it has started, changes of the plan no longer reach it.
CREATE TABLE workout_exercises (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  session_id TEXT NOT NULL REFERENCES workout_sessions ON DELETE CASCADE,
  -- Within the whole session, from 1.
  position INTEGER NOT NULL,
  workout_exercise_id TEXT,
  exercise_id TEXT NOT NULL,
  phase TEXT NOT NULL,
  target_sets INTEGER NOT NULL,
  target_reps INTEGER NOT NULL,
  target_reps_max INTEGER,
  target_seconds INTEGER,
  target_seconds_max INTEGER,
  target_rir INTEGER,
  target_rir_max INTEGER,
  rest_seconds INTEGER,
  superset_group TEXT,
  source TEXT NOT NULL,
  set_by_coach BOOLEAN NOT NULL,
  target_weight_kg REAL,
  coach_note TEXT
);
CREATE INDEX workout_exercises_by_session ON workout_exercises (session_id, position);
CREATE INDEX workout_exercises_by_member ON workout_exercises (member_id);

CREATE TABLE workout_sets (
  -- The order in which they arrived.
  number INTEGER PRIMARY KEY,
  id TEXT NOT NULL UNIQUE,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  session_id TEXT NOT NULL REFERENCES workout_sessions ON DELETE CASCADE,
  exercise_id TEXT NOT NULL,
  set_number INTEGER NOT NULL,
  weight_kg REAL,
  reps INTEGER NOT NULL,
  duration_seconds REAL,
  rpe REAL,
  is_warmup BOOLEAN NOT NULL,
  is_drop_set BOOLEAN NOT NULL,
  is_failure BOOLEAN NOT NULL,
  note TEXT,
  logged_at TEXT NOT NULL
);
CREATE INDEX workout_sets_by_session ON workout_sets (session_id);
CREATE INDEX workout_sets_by_exercise ON workout_sets (member_id, exercise_id);

-- Who decides about the member's plan in their place.
CREATE TABLE plan_coaches (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  full_name TEXT NOT NULL
);

-- A programme that the coach suggests, until the member answers.
CREATE TABLE plan_proposals (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  id TEXT NOT NULL UNIQUE,
  program_id TEXT NOT NULL,
  note TEXT
);
