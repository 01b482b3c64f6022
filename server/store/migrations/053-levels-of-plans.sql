-- Its workouts stay as hard as they were when the plan began.
ALTER TABLE plans ADD COLUMN level TEXT;
UPDATE plans SET level = (SELECT training_level FROM assessments WHERE assessments.member_id = plans.member_id)
WHERE status = 'generated';
