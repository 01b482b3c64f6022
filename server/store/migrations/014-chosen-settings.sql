-- Only what the member has chosen; the rest follows the app's defaults and the member's profile.
ALTER TABLE workout_settings RENAME TO old_workout_settings;
CREATE TABLE workout_settings (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  weight_unit TEXT,
  rest_timer_seconds INTEGER,
  auto_start_rest BOOLEAN,
  audio_coaching BOOLEAN,
  countdown_sound BOOLEAN,
  keep_screen_awake BOOLEAN,
  auto_deload_week BOOLEAN
);
INSERT INTO workout_settings SELECT
  member_id, weight_unit, rest_timer_seconds, auto_start_rest, audio_coaching, countdown_sound, keep_screen_awake,
  auto_deload_week
FROM old_workout_settings;
DROP TABLE old_workout_settings;
