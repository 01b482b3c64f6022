-- Whoever opens a checkout again still wants what it is for.
ALTER TABLE coach_payments RENAME COLUMN created_at TO opened_at;
