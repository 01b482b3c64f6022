-- How the member's days and weeks went, by their own marks from 1 to 5.
CREATE TABLE check_ins (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  period TEXT NOT NULL,
  -- The member's own date, or the Monday of their week: each has one.
  began_on TEXT NOT NULL,
  energy INTEGER NOT NULL,
  soreness INTEGER NOT NULL,
  adherence INTEGER NOT NULL,
  note TEXT,
  created_at TEXT NOT NULL,
  UNIQUE (member_id, period, began_on)
);

CREATE TABLE progress_photos (
  -- Follows from the picture: the same one sent again is the same photo.
  id TEXT NOT NULL,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  taken_at TEXT NOT NULL,
  image_data MEDIA TEXT NOT NULL,
  PRIMARY KEY (member_id, id)
);

-- The coach whom the member has asked to look at their plan; none for what the server worked out itself.
ALTER TABLE recommendations ADD COLUMN professional_id TEXT;
