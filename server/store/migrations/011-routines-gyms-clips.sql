-- A routine's id is also that of the workout made of it. One that has been trained stays when it is deleted, since past
-- sessions refer to it.
CREATE TABLE routines (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  name TEXT NOT NULL,
  notes TEXT,
  exercises JSON NOT NULL,
  changed_at TEXT NOT NULL,
  is_deleted BOOLEAN NOT NULL
);
CREATE INDEX routines_by_member ON routines (member_id);

-- Where a member and a coach stand, as test controls set it. Without a row, the coach who manages the plan is active.
CREATE TABLE coaching_states (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  full_name TEXT NOT NULL,
  status TEXT NOT NULL
);

-- The clip stands last, so that lists don't read past it.
CREATE TABLE form_submissions (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  exercise_id TEXT,
  created_at TEXT NOT NULL,
  reviewed_at TEXT,
  coach_note TEXT,
  video TEXT NOT NULL
);
CREATE INDEX form_submissions_by_member ON form_submissions (member_id, created_at);

CREATE TABLE partner_links (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  code TEXT NOT NULL,
  linked_at TEXT NOT NULL
);

-- Years of sets are added up and searched for records from these alone.
DROP INDEX workout_sets_by_session;
CREATE INDEX workout_sets_by_session ON workout_sets (session_id, exercise_id, is_warmup, weight_kg, reps);
DROP INDEX workout_sets_by_exercise;
CREATE INDEX workout_sets_by_exercise
ON workout_sets (member_id, exercise_id, weight_kg DESC, reps DESC, logged_at);
