-- What the member weighed when they set the weight that they aim for, and when that was: { weightKg, at }.
ALTER TABLE assessments ADD COLUMN target_set JSON;
