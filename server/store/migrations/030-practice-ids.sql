-- Phones choose the ids of their practices: what one member has used must not keep another from saving theirs.
CREATE TABLE new_mindfulness_logs (
  id TEXT NOT NULL,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  duration_minutes INTEGER NOT NULL,
  type TEXT,
  note TEXT,
  logged_at TEXT NOT NULL,
  PRIMARY KEY (member_id, id)
);
INSERT INTO new_mindfulness_logs SELECT id, member_id, duration_minutes, type, note, logged_at
FROM mindfulness_logs ORDER BY rowid;
DROP TABLE mindfulness_logs;
ALTER TABLE new_mindfulness_logs RENAME TO mindfulness_logs;
CREATE INDEX mindfulness_logs_by_member ON mindfulness_logs (member_id, logged_at);
