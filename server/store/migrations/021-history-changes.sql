-- How often a member's sessions and sets have changed: the server sends a history that it has put together again until
-- this counts on.
CREATE TABLE history_changes (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  changes DERIVED INTEGER NOT NULL
);
INSERT INTO history_changes (member_id, changes) SELECT DISTINCT member_id, 0 FROM workout_sessions;

CREATE TRIGGER count_new_session AFTER INSERT ON workout_sessions BEGIN
  INSERT OR IGNORE INTO history_changes (member_id, changes) VALUES (new.member_id, 0);
  UPDATE history_changes SET changes = changes + 1 WHERE member_id = new.member_id;
END;
CREATE TRIGGER count_changed_session AFTER UPDATE ON workout_sessions BEGIN
  UPDATE history_changes SET changes = changes + 1 WHERE member_id = new.member_id;
END;
CREATE TRIGGER count_deleted_session AFTER DELETE ON workout_sessions BEGIN
  UPDATE history_changes SET changes = changes + 1 WHERE member_id = old.member_id;
END;
CREATE TRIGGER count_new_set AFTER INSERT ON workout_sets BEGIN
  UPDATE history_changes SET changes = changes + 1 WHERE member_id = new.member_id;
END;
CREATE TRIGGER count_changed_set AFTER UPDATE ON workout_sets BEGIN
  UPDATE history_changes SET changes = changes + 1 WHERE member_id = new.member_id;
END;
CREATE TRIGGER count_deleted_set AFTER DELETE ON workout_sets BEGIN
  UPDATE history_changes SET changes = changes + 1 WHERE member_id = old.member_id;
END;
