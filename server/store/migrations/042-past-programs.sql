-- Programmes as the member followed them until they began them anew; only those that were finished by then.
CREATE TABLE past_programs (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  program_id TEXT NOT NULL,
  started_on TEXT NOT NULL,
  training_days JSON,
  later_days JSON,
  begun_anew_at TEXT NOT NULL,
  PRIMARY KEY (member_id, program_id, begun_anew_at)
);
