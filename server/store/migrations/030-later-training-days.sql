-- The weekdays from later weeks of a programme on, for members who have changed theirs: [{ fromWeek, trainingDays }].
ALTER TABLE member_programs ADD COLUMN later_days JSON;
