-- One copy of each workout in place of three: as it goes out, packed. The server makes it when the history is asked for,
-- and any change of the workout or its sets takes it away.
DROP TRIGGER text_of_new_set;
DROP TRIGGER text_of_changed_set;
DROP TRIGGER text_without_deleted_set;
DROP TRIGGER unpack_for_new_set;
DROP TRIGGER unpack_for_changed_set;
DROP TRIGGER unpack_for_deleted_set;
DROP TRIGGER count_new_session;
DROP TRIGGER count_changed_session;
DROP TRIGGER count_deleted_session;
DROP TRIGGER count_new_set;
DROP TRIGGER count_changed_set;
DROP TRIGGER count_deleted_set;
DROP VIEW set_texts;
DROP TABLE session_texts;
DROP TABLE packed_sets;
DROP TABLE history_changes;

CREATE TABLE packed_sessions (
  session_id TEXT PRIMARY KEY REFERENCES workout_sessions ON DELETE CASCADE,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  -- Of the unpacked text.
  byte_length INTEGER NOT NULL,
  checksum INTEGER NOT NULL,
  packed DERIVED BLOB NOT NULL
);
CREATE INDEX packed_sessions_by_member ON packed_sessions (member_id, checksum);

CREATE TRIGGER unpack_changed_session AFTER UPDATE ON workout_sessions BEGIN
  DELETE FROM packed_sessions WHERE session_id = new.id;
END;
CREATE TRIGGER unpack_for_new_set AFTER INSERT ON workout_sets BEGIN
  DELETE FROM packed_sessions WHERE session_id = new.session_id;
END;
CREATE TRIGGER unpack_for_changed_set AFTER UPDATE ON workout_sets BEGIN
  DELETE FROM packed_sessions WHERE session_id = new.session_id;
END;
CREATE TRIGGER unpack_for_deleted_set AFTER DELETE ON workout_sets BEGIN
  DELETE FROM packed_sessions WHERE session_id = old.session_id;
END;
