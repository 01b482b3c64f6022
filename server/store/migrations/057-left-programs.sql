-- When a member last stopped a programme, or left it for another plan. Of those left until now only that they were is known.
ALTER TABLE member_programs ADD COLUMN left_at TEXT;
UPDATE member_programs SET left_at = strftime('%Y-%m-%dT%H:%M:%fZ', 'now') WHERE NOT is_listed;
