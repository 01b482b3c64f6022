-- The sign-in of the phone that sent a workout last. Which phone sent the earlier ones nobody knows.
ALTER TABLE device_workouts ADD COLUMN sent_by TEXT;
