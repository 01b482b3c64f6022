-- No seconds: the member wants their default rest after the exercise, whatever a workout plans.
ALTER TABLE exercise_rests RENAME TO old_exercise_rests;
CREATE TABLE exercise_rests (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  exercise_id TEXT NOT NULL,
  rest_seconds INTEGER,
  PRIMARY KEY (member_id, exercise_id)
);
INSERT INTO exercise_rests SELECT * FROM old_exercise_rests;
DROP TABLE old_exercise_rests;
