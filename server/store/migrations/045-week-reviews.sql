-- The Monday up to which a member has been told of their weeks: once each, also after the notices were dismissed.
CREATE TABLE week_reviews (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  monday TEXT NOT NULL
);
