-- A workout that nobody finished ends after some hours. A phone without a network may still be in it.
ALTER TABLE workout_sessions ADD COLUMN ended_by_itself BOOLEAN NOT NULL DEFAULT 0;
CREATE INDEX workout_sessions_in_progress ON workout_sessions (member_id) WHERE status = 'in_progress';
