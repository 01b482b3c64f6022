-- What the estimates of fitness and heart ask for beside the profile.
CREATE TABLE healthspan_answers (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  -- Only the server's key opens it. The copy of their data that members download has it in clear words.
  answers SEALED TEXT NOT NULL
);

-- What the member measured; that of devices lies in their samples.
CREATE TABLE health_readings (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  kind TEXT NOT NULL,
  systolic INTEGER,
  diastolic INTEGER,
  vo2max REAL,
  measured_at TEXT NOT NULL
);
CREATE INDEX health_readings_by_member ON health_readings (member_id, kind, measured_at);
