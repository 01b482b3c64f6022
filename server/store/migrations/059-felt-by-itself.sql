-- A check-in holds for the soreness or the energy that wasn't told again since, also where the other one was.
ALTER TABLE recovery_logs RENAME COLUMN felt_at TO soreness_at;
ALTER TABLE recovery_logs ADD COLUMN energy_at TEXT;
UPDATE recovery_logs SET energy_at = soreness_at;
