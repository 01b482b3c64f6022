-- Each workout that is packed anew gets a later place, by which a phone hears only of those that have changed since it asked.
DROP TABLE packed_sessions;
CREATE TABLE packed_sessions (
  place INTEGER PRIMARY KEY AUTOINCREMENT,
  session_id TEXT NOT NULL UNIQUE REFERENCES workout_sessions ON DELETE CASCADE,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  -- Of the unpacked text.
  byte_length INTEGER NOT NULL,
  checksum INTEGER NOT NULL,
  packed DERIVED BLOB NOT NULL
);
CREATE INDEX packed_sessions_by_member ON packed_sessions (member_id, place, checksum);
