-- The sets of a session as the app knows them. SQLite puts them together: fetched row by row, a long history takes
-- several times as long.
CREATE VIEW set_texts AS
SELECT
  session_id,
  member_id,
  json_group_array(json_object(
    'id', id, 'exerciseId', exercise_id, 'setNumber', set_number,
    'weightKg', weight_kg, 'reps', reps, 'durationSeconds', duration_seconds, 'rpe', rpe,
    'isWarmup', json(iif(is_warmup, 'true', 'false')),
    'isDropSet', json(iif(is_drop_set, 'true', 'false')),
    'isFailure', json(iif(is_failure, 'true', 'false')),
    'note', note, 'loggedAt', logged_at
  ) ORDER BY number) AS set_logs,
  count(*) AS total_sets,
  round(sum(iif(is_warmup, 0, coalesce(weight_kg, 0) * reps)), 2) AS total_volume_kg
FROM workout_sets GROUP BY session_id;

-- Kept ready, since the app asks for its whole history on many pages. The triggers below are all that writes here.
CREATE TABLE session_texts (
  session_id TEXT PRIMARY KEY REFERENCES workout_sessions ON DELETE CASCADE,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  set_logs DERIVED TEXT NOT NULL,
  total_sets INTEGER NOT NULL,
  total_volume_kg REAL NOT NULL
);
CREATE INDEX session_texts_by_member ON session_texts (member_id);
INSERT INTO session_texts (session_id, member_id, set_logs, total_sets, total_volume_kg)
SELECT session_id, member_id, set_logs, total_sets, total_volume_kg FROM set_texts;

CREATE TRIGGER text_of_new_set AFTER INSERT ON workout_sets BEGIN
  INSERT OR REPLACE INTO session_texts (session_id, member_id, set_logs, total_sets, total_volume_kg)
  SELECT session_id, member_id, set_logs, total_sets, total_volume_kg
  FROM set_texts WHERE session_id = new.session_id;
END;

CREATE TRIGGER text_of_changed_set AFTER UPDATE ON workout_sets BEGIN
  UPDATE session_texts
  SET (set_logs, total_sets, total_volume_kg) =
    (SELECT set_logs, total_sets, total_volume_kg FROM set_texts WHERE session_id = new.session_id)
  WHERE session_id = new.session_id;
END;

-- Nothing is inserted here: the member may be on their way out.
CREATE TRIGGER text_without_deleted_set AFTER DELETE ON workout_sets BEGIN
  UPDATE session_texts
  SET (set_logs, total_sets, total_volume_kg) = (
    SELECT coalesce(max(set_logs), '[]'), coalesce(max(total_sets), 0), coalesce(max(total_volume_kg), 0)
    FROM set_texts WHERE session_id = old.session_id
  )
  WHERE session_id = old.session_id;
END;
