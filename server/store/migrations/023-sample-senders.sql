-- The sign-in of the one phone that sent the readings of a day; none where several have, or nobody knows.
ALTER TABLE device_samples ADD COLUMN sent_by TEXT;
