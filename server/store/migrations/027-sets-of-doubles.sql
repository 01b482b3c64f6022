-- The row of the planned workout, only where it has the same exercise more than once.
ALTER TABLE workout_sets ADD COLUMN workout_exercise_id TEXT;
