-- When a log last told how the member feels: a check-in since holds, also where something else is added to the log after it.
ALTER TABLE recovery_logs ADD COLUMN felt_at TEXT;
UPDATE recovery_logs SET felt_at = logged_at;
