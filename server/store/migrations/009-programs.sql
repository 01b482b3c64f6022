-- The programmes that a member follows, or followed once. All but the plan's own began with one of their workouts.
CREATE TABLE member_programs (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  program_id TEXT NOT NULL,
  -- The member's own date, from which its weeks are counted.
  started_on TEXT NOT NULL,
  -- The same as a moment, for members whose first day was set before their phone said where they are.
  joined_at TEXT NOT NULL,
  -- The weekdays that its workouts lie on; NULL where the programme has numbered days or none.
  training_days JSON,
  is_listed BOOLEAN NOT NULL,
  -- At any time: whoever stops a programme gets no plan that they didn't ask for.
  was_stopped BOOLEAN NOT NULL,
  PRIMARY KEY (member_id, program_id)
);
INSERT INTO member_programs
SELECT member_id, program_id, started_on, created_at, training_days, 1, 0
FROM plans WHERE status = 'generated' AND program_id IS NOT NULL;
ALTER TABLE plans DROP COLUMN started_on;
ALTER TABLE plans DROP COLUMN training_days;

-- What a coach changed in a planned workout, row by row.
CREATE TABLE coach_changes (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  workout_exercise_id TEXT NOT NULL,
  -- NULL where the planned exercise stays.
  exercise_id TEXT,
  target_weight_kg REAL,
  note TEXT,
  PRIMARY KEY (member_id, workout_exercise_id)
);

-- The length that workouts are adapted to; NULL while the assessment's answer holds.
ALTER TABLE training_preferences ADD COLUMN session_minutes INTEGER;
-- What there is at the places where the member doesn't train at present, by the place's name.
ALTER TABLE training_preferences ADD COLUMN equipment_elsewhere JSON;
INSERT OR IGNORE INTO training_preferences (member_id, training_days)
SELECT member_id, '[]' FROM workout_settings;
UPDATE training_preferences SET session_minutes =
  (SELECT preferred_duration_minutes FROM workout_settings own WHERE own.member_id = training_preferences.member_id);
ALTER TABLE workout_settings DROP COLUMN preferred_duration_minutes;
