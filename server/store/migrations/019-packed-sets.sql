-- The sets of past sessions as they go out: years of them are ten megabytes, and packing them takes longer than all
-- the rest of the answer. The server writes a row when the history is asked for; any change of the sets takes it away.
CREATE TABLE packed_sets (
  session_id TEXT PRIMARY KEY REFERENCES workout_sessions ON DELETE CASCADE,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  total_sets INTEGER NOT NULL,
  total_volume_kg REAL NOT NULL,
  -- Of the unpacked text.
  byte_length INTEGER NOT NULL,
  checksum INTEGER NOT NULL,
  packed DERIVED BLOB NOT NULL
);
CREATE INDEX packed_sets_by_member ON packed_sets (member_id);

CREATE TRIGGER unpack_for_new_set AFTER INSERT ON workout_sets BEGIN
  DELETE FROM packed_sets WHERE session_id = new.session_id;
END;
CREATE TRIGGER unpack_for_changed_set AFTER UPDATE ON workout_sets BEGIN
  DELETE FROM packed_sets WHERE session_id = new.session_id;
END;
CREATE TRIGGER unpack_for_deleted_set AFTER DELETE ON workout_sets BEGIN
  DELETE FROM packed_sets WHERE session_id = old.session_id;
END;
