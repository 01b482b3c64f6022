-- A phone can hold what nobody else has of a member, such as a private diary, and must erase it with the account; but once
-- that is gone, the phone has no sign-in left to ask with. Only hashes of the random ids stay, which name nobody.
CREATE TABLE deleted_members (hash TEXT PRIMARY KEY);
