CREATE TABLE mindfulness_logs (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  duration_minutes INTEGER NOT NULL,
  type TEXT,
  note TEXT,
  logged_at TEXT NOT NULL
);
CREATE INDEX mindfulness_logs_by_member ON mindfulness_logs (member_id, logged_at);
