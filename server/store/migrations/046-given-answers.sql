-- What a member's requests were answered in the last day: one that comes again, its answer lost, gets the same.
CREATE TABLE given_answers (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  request_key TEXT NOT NULL,
  given_at TEXT NOT NULL,
  answer SECRET TEXT NOT NULL,
  PRIMARY KEY (member_id, request_key)
);
