-- Pictures and clips are declared as such: in the copy of their data that members download, they become files.
CREATE TABLE new_profile_photos (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  image_data MEDIA TEXT NOT NULL
);
INSERT INTO new_profile_photos SELECT member_id, image_data FROM profile_photos;
DROP TABLE profile_photos;
ALTER TABLE new_profile_photos RENAME TO profile_photos;

-- The clip stays last, so that lists don't read past it.
CREATE TABLE new_form_submissions (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  exercise_id TEXT,
  created_at TEXT NOT NULL,
  reviewed_at TEXT,
  coach_note TEXT,
  video MEDIA TEXT NOT NULL
);
INSERT INTO new_form_submissions SELECT id, member_id, exercise_id, created_at, reviewed_at, coach_note, video
FROM form_submissions ORDER BY rowid;
DROP TABLE form_submissions;
ALTER TABLE new_form_submissions RENAME TO form_submissions;
CREATE INDEX form_submissions_by_member ON form_submissions (member_id, created_at);
