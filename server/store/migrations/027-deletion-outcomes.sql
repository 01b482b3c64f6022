-- What became of a deletion, for the phone that never got its answer. Once the account is gone there is nobody left to
-- ask as, so it is kept under a hash of the number that the phone had given to the deletion, and names nobody.
CREATE TABLE deletion_outcomes (
  hash TEXT PRIMARY KEY,
  deleted BOOLEAN NOT NULL
);
