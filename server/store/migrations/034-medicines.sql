-- Times and dates are those of the member's phone.
CREATE TABLE medications (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  name TEXT NOT NULL,
  dosage TEXT NOT NULL,
  form TEXT,
  notes TEXT,
  meal_timing TEXT,
  schedule_times JSON NOT NULL,
  days_of_week JSON NOT NULL,
  start_date TEXT NOT NULL,
  end_date TEXT,
  repeat_mode TEXT NOT NULL,
  is_active BOOLEAN NOT NULL,
  push_enabled BOOLEAN NOT NULL,
  sound_enabled BOOLEAN NOT NULL,
  vibration_enabled BOOLEAN NOT NULL,
  detailed_preview BOOLEAN NOT NULL,
  -- The moment from which on this schedule holds.
  scheduled_at TEXT NOT NULL
);
CREATE INDEX medications_by_member ON medications (member_id);

-- Doses of the past belong to the schedule of their time.
CREATE TABLE former_schedules (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  medication_id TEXT NOT NULL REFERENCES medications ON DELETE CASCADE,
  schedule_times JSON NOT NULL,
  days_of_week JSON NOT NULL,
  start_date TEXT NOT NULL,
  end_date TEXT,
  repeat_mode TEXT NOT NULL,
  is_active BOOLEAN NOT NULL,
  scheduled_at TEXT NOT NULL,
  ended_at TEXT NOT NULL
);
CREATE INDEX former_schedules_by_medication ON former_schedules (medication_id, ended_at);

-- By date and time, not by moment: a dose stays taken when the member flies or the clocks change.
CREATE TABLE dose_marks (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  medication_id TEXT NOT NULL REFERENCES medications ON DELETE CASCADE,
  date TEXT NOT NULL,
  time TEXT NOT NULL,
  status TEXT NOT NULL,
  snoozed_until TEXT,
  logged_at TEXT NOT NULL,
  UNIQUE (medication_id, date, time)
);
CREATE INDEX dose_marks_by_member ON dose_marks (member_id, date);
