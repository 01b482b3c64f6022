CREATE TABLE recommendations (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  plan_id TEXT NOT NULL,
  program_id TEXT,
  status TEXT NOT NULL,
  rationale TEXT NOT NULL,
  created_at TEXT NOT NULL
);
CREATE INDEX recommendations_by_member ON recommendations (member_id);
