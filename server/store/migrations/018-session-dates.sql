-- The member's own date on which a workout began: abroad, it isn't to move into another week.
ALTER TABLE workout_sessions ADD COLUMN started_on TEXT NOT NULL DEFAULT '';
UPDATE workout_sessions SET started_on = date(
  started_at,
  -coalesce((SELECT tz_offset_minutes FROM members WHERE id = member_id), -330) || ' minutes'
);
