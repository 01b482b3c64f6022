-- The foods of a meal that was estimated, from which the vitamins of its day are summed.
ALTER TABLE meal_logs ADD COLUMN items JSON;

-- A meal that is logged from an estimate takes its id.
CREATE TABLE food_estimates (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  meal_type TEXT NOT NULL,
  description TEXT NOT NULL,
  name TEXT,
  calories INTEGER NOT NULL,
  protein_g REAL,
  carbs_g REAL,
  fat_g REAL,
  items JSON,
  created_at TEXT NOT NULL
);
CREATE INDEX food_estimates_by_member ON food_estimates (member_id, created_at);

CREATE TABLE saved_meals (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  name TEXT NOT NULL,
  calories INTEGER NOT NULL,
  protein_g REAL NOT NULL,
  carbs_g REAL NOT NULL,
  fat_g REAL NOT NULL
);
CREATE INDEX saved_meals_by_member ON saved_meals (member_id);

-- They stand in place of those that are worked out.
CREATE TABLE coach_targets (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  full_name TEXT NOT NULL,
  calories INTEGER NOT NULL,
  protein_g INTEGER NOT NULL,
  carbs_g INTEGER NOT NULL,
  fat_g INTEGER NOT NULL,
  note TEXT
);
