-- Nobody could book before.
DROP TABLE coach_bookings;

-- An order for a session, and from the moment on when it is paid, where that money is.
CREATE TABLE coach_payments (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  -- The provider's names for the order and for the payment.
  order_id TEXT NOT NULL UNIQUE,
  provider_payment_id TEXT UNIQUE,
  offering_id TEXT NOT NULL,
  scheduled_at TEXT NOT NULL,
  coupon_code TEXT,
  -- What is charged, after the coupon.
  price_cents INTEGER NOT NULL,
  gst_cents INTEGER NOT NULL,
  status TEXT NOT NULL,
  created_at TEXT NOT NULL,
  paid_at TEXT
);
CREATE INDEX coach_payments_by_member ON coach_payments (member_id, created_at);

-- A payment goes back once at most.
CREATE TABLE coach_refunds (
  payment_id TEXT PRIMARY KEY REFERENCES coach_payments ON DELETE CASCADE,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  refunded_cents INTEGER NOT NULL,
  reason TEXT NOT NULL,
  status TEXT NOT NULL,
  requested_at TEXT NOT NULL,
  processed_at TEXT
);
CREATE INDEX coach_refunds_by_member ON coach_refunds (member_id);

CREATE TABLE coach_bookings (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  professional_id TEXT NOT NULL,
  offering_id TEXT NOT NULL,
  scheduled_at TEXT NOT NULL,
  status TEXT NOT NULL,
  -- What the session cost, whether money or a credit paid for it.
  price_cents INTEGER NOT NULL,
  gst_cents INTEGER NOT NULL,
  payment_id TEXT UNIQUE REFERENCES coach_payments ON DELETE CASCADE,
  created_at TEXT NOT NULL,
  -- A new start that the professional asks for, and when they did so: they ask once.
  proposed_scheduled_at TEXT,
  proposed_at TEXT,
  -- The link of a video call or the address, once the professional has told it.
  place TEXT,
  cancelled_by TEXT,
  cancelled_at TEXT,
  summary_text TEXT,
  summary_published_at TEXT
);
CREATE INDEX coach_bookings_by_member ON coach_bookings (member_id, scheduled_at);
-- A time belongs to one member.
CREATE UNIQUE INDEX taken_times ON coach_bookings (professional_id, scheduled_at) WHERE status = 'confirmed';

CREATE TABLE session_credits (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  amount_cents INTEGER NOT NULL,
  reason TEXT NOT NULL,
  -- The cancelled session that it was given for, and the one that it paid for.
  booking_id TEXT NOT NULL UNIQUE REFERENCES coach_bookings ON DELETE CASCADE,
  used_for TEXT UNIQUE REFERENCES coach_bookings ON DELETE CASCADE,
  used_at TEXT,
  created_at TEXT NOT NULL,
  expires_at TEXT NOT NULL
);
CREATE INDEX session_credits_by_member ON session_credits (member_id);

CREATE TABLE session_ratings (
  booking_id TEXT PRIMARY KEY REFERENCES coach_bookings ON DELETE CASCADE,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  stars INTEGER NOT NULL,
  tags JSON NOT NULL,
  comment TEXT,
  rated_at TEXT NOT NULL
);
CREATE INDEX session_ratings_by_member ON session_ratings (member_id);
