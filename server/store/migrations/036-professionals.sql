-- Professionals have records of their own now. Before, only the demo and test controls put coaches in charge, by name.
DROP TABLE coaching_states;
DELETE FROM plan_proposals;
DELETE FROM plan_coaches;
DELETE FROM meal_coaches;
DELETE FROM coach_targets;
ALTER TABLE plan_coaches RENAME COLUMN full_name TO professional_id;
ALTER TABLE meal_coaches RENAME COLUMN full_name TO professional_id;
ALTER TABLE coach_targets RENAME COLUMN full_name TO professional_id;

-- A wish to be matched with a professional.
CREATE TABLE guidance_requests (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  status TEXT NOT NULL,
  service_type TEXT NOT NULL,
  coach_gender_preference TEXT,
  user_note TEXT,
  rematch_count INTEGER NOT NULL,
  closed_reason TEXT,
  created_at TEXT NOT NULL,
  -- Since when nobody has the request.
  searching_since TEXT NOT NULL
);
CREATE INDEX guidance_requests_by_member ON guidance_requests (member_id);
CREATE UNIQUE INDEX open_guidance_requests ON guidance_requests (member_id) WHERE status IN ('open', 'offered');

-- The member's link with one professional for one service.
CREATE TABLE coach_relationships (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  professional_id TEXT NOT NULL,
  service_type TEXT NOT NULL,
  -- Shared by what was asked for at once, which is answered and cancelled at once.
  request_id TEXT NOT NULL,
  guidance_request_id TEXT REFERENCES guidance_requests ON DELETE CASCADE,
  offering_id TEXT,
  preferred_date TEXT,
  note TEXT,
  status TEXT NOT NULL,
  status_since TEXT NOT NULL,
  stuck BOOLEAN NOT NULL,
  -- Only while that payment has no session.
  payment_id TEXT,
  created_at TEXT NOT NULL,
  accepted_at TEXT,
  -- None while the professional has no fee.
  pay_by TEXT,
  -- Why the member asked for somebody else.
  change_reason TEXT,
  change_note TEXT
);
CREATE INDEX coach_relationships_by_member ON coach_relationships (member_id);
CREATE INDEX coach_relationships_by_professional ON coach_relationships (professional_id, status);
CREATE UNIQUE INDEX live_relationships ON coach_relationships (member_id, professional_id, service_type)
  WHERE status NOT IN ('declined', 'expired', 'completed', 'ended', 'cancelled');

CREATE TABLE coach_bookings (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  professional_id TEXT NOT NULL,
  offering_id TEXT NOT NULL,
  scheduled_at TEXT NOT NULL,
  status TEXT NOT NULL
);
CREATE INDEX coach_bookings_by_member ON coach_bookings (member_id, scheduled_at);
-- A time belongs to one member.
CREATE UNIQUE INDEX taken_times ON coach_bookings (professional_id, scheduled_at) WHERE status = 'confirmed';

CREATE TABLE coach_messages (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  professional_id TEXT NOT NULL,
  sender TEXT NOT NULL,
  content TEXT NOT NULL,
  created_at TEXT NOT NULL,
  -- When the member saw what the professional wrote.
  read_at TEXT
);
CREATE INDEX coach_messages_by_thread ON coach_messages (member_id, professional_id, created_at);

CREATE TABLE coach_blocks (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  professional_id TEXT NOT NULL,
  blocked_by TEXT NOT NULL,
  PRIMARY KEY (member_id, professional_id, blocked_by)
);

CREATE TABLE coach_reports (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  professional_id TEXT NOT NULL,
  message_id TEXT REFERENCES coach_messages ON DELETE CASCADE,
  reason TEXT NOT NULL,
  details TEXT,
  created_at TEXT NOT NULL
);
CREATE INDEX coach_reports_by_member ON coach_reports (member_id);
