-- Recipes are named by their ids in server/content/recipes/.
CREATE TABLE saved_recipes (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  recipe_id TEXT NOT NULL,
  UNIQUE (member_id, recipe_id)
);

CREATE TABLE recipe_ratings (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  recipe_id TEXT NOT NULL,
  rating INTEGER NOT NULL,
  UNIQUE (member_id, recipe_id)
);

CREATE TABLE meal_plans (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  created_at TEXT NOT NULL,
  duration_days INTEGER NOT NULL,
  -- Of a day, as the member's targets were then.
  calories INTEGER NOT NULL
);

-- The main dish of a meal comes before what stands beside it.
CREATE TABLE meal_plan_items (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  day_number INTEGER NOT NULL,
  meal_type TEXT NOT NULL,
  recipe_id TEXT NOT NULL,
  set_by_coach BOOLEAN NOT NULL,
  note TEXT
);
CREATE INDEX meal_plan_items_by_member ON meal_plan_items (member_id);

-- Who manages a member's meals; the training has coaches of its own.
CREATE TABLE meal_coaches (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  full_name TEXT NOT NULL
);
