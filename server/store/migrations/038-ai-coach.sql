CREATE TABLE ai_messages (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  role TEXT NOT NULL,
  content TEXT NOT NULL,
  -- Given by the phone to what a member writes: sent again, it is the same message.
  client_id TEXT,
  sources JSON NOT NULL,
  hidden BOOLEAN NOT NULL DEFAULT 0,
  created_at TEXT NOT NULL
);
CREATE INDEX ai_messages_by_member ON ai_messages (member_id);
CREATE INDEX ai_messages_by_client_id ON ai_messages (member_id, client_id) WHERE client_id IS NOT NULL;

-- How many messages a member has written on a date; those that they delete count too.
CREATE TABLE ai_usage (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  date TEXT NOT NULL,
  used INTEGER NOT NULL
);

-- They outlast the conversation, without what was said in it.
CREATE TABLE ai_reports (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  message_id TEXT REFERENCES ai_messages ON DELETE SET NULL,
  reason TEXT NOT NULL,
  note TEXT,
  created_at TEXT NOT NULL
);
CREATE INDEX ai_reports_by_member ON ai_reports (member_id);
CREATE INDEX ai_reports_by_message ON ai_reports (message_id);

-- For what all members have started of late.
CREATE INDEX workout_sessions_by_start ON workout_sessions (started_at, workout_id, member_id);
