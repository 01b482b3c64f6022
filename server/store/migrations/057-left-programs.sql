-- When a member last stopped a programme, or left it for another plan.
ALTER TABLE member_programs ADD COLUMN left_at TEXT;
