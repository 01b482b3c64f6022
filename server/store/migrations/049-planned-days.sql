-- The weekdays on which a member's plans have workouts, from a date on; the first holds for all days before, too. Later
-- plans have others, and must not change which rest was planned.
CREATE TABLE planned_days (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  since TEXT NOT NULL,
  -- NULL where the plan has no weekdays.
  training_days JSON,
  PRIMARY KEY (member_id, since)
);
INSERT INTO planned_days
SELECT member_id, '', training_days FROM member_programs JOIN plans USING (member_id, program_id)
WHERE status = 'generated';
INSERT OR REPLACE INTO planned_days
SELECT
  member_id,
  date(started_on, ((json_extract(change.value, '$.fromWeek') - 1) * 7) || ' days'),
  json_extract(change.value, '$.trainingDays')
FROM member_programs JOIN plans USING (member_id, program_id), json_each(later_days) change
WHERE status = 'generated';
