CREATE TABLE members (
  id TEXT PRIMARY KEY,
  email TEXT NOT NULL UNIQUE,
  full_name TEXT NOT NULL,
  phone TEXT,
  country_code TEXT,
  language_preference TEXT,
  accent_color TEXT,
  unit_preferences JSON,
  unit_system TEXT,
  notifications_enabled BOOLEAN NOT NULL,
  two_factor_enabled BOOLEAN NOT NULL,
  referral_code TEXT NOT NULL UNIQUE,
  referred_by TEXT REFERENCES members ON DELETE SET NULL,
  acquisition_context TEXT,
  onboarding_completed_at TEXT,
  -- UTC minus local time, as the phone last gave it.
  tz_offset_minutes INTEGER,
  -- How far test controls have moved this member's time.
  clock_ahead_minutes INTEGER NOT NULL,
  created_at TEXT NOT NULL
);
CREATE INDEX members_by_referrer ON members (referred_by);

-- Apart from the member's record, so that no answer can carry a hash along. Tables with a SECRET column stay out
-- of the copy that members can download of their data.
CREATE TABLE passwords (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  hash SECRET TEXT NOT NULL
);

CREATE TABLE sessions (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  user_agent TEXT NOT NULL,
  created_at TEXT NOT NULL,
  -- The newest generation of tokens that the phone has shown to hold, and since when.
  used_generation INTEGER NOT NULL,
  used_since TEXT
);
CREATE INDEX sessions_by_member ON sessions (member_id);

CREATE TABLE token_pairs (
  refresh_hash SECRET TEXT PRIMARY KEY,
  access_hash SECRET TEXT NOT NULL UNIQUE,
  session_id TEXT NOT NULL REFERENCES sessions ON DELETE CASCADE,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  generation INTEGER NOT NULL,
  access_expires_at TEXT NOT NULL,
  refresh_expires_at TEXT NOT NULL
);
CREATE INDEX token_pairs_by_session ON token_pairs (session_id);
CREATE INDEX token_pairs_by_member ON token_pairs (member_id);

-- A sign-in that waits for its second factor, or a link to set a new password.
CREATE TABLE one_time_tokens (
  hash SECRET TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  purpose TEXT NOT NULL,
  expires_at TEXT NOT NULL
);
CREATE INDEX one_time_tokens_by_member ON one_time_tokens (member_id);

CREATE TABLE authenticators (
  member_id TEXT PRIMARY KEY REFERENCES members ON DELETE CASCADE,
  sealed_secret SECRET TEXT NOT NULL,
  last_step INTEGER NOT NULL
);

CREATE TABLE recovery_codes (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  fingerprint SECRET TEXT NOT NULL,
  PRIMARY KEY (member_id, fingerprint)
);

CREATE TABLE content_versions (
  name TEXT PRIMARY KEY,
  hash TEXT NOT NULL
);
