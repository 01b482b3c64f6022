-- A plan's reasons no longer name a target that may have changed since.
ALTER TABLE meal_plans DROP COLUMN calories;
