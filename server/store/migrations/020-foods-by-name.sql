-- For the foods that a member logged last, each name once.
CREATE INDEX meal_logs_by_name ON meal_logs (member_id, name);
