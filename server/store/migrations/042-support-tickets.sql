-- Questions and complaints to support. The ticket's own message opens the thread.
CREATE TABLE support_tickets (
  id TEXT PRIMARY KEY,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  category TEXT NOT NULL,
  subject TEXT NOT NULL,
  message TEXT NOT NULL,
  status TEXT NOT NULL,
  created_at TEXT NOT NULL,
  -- From here on, for complaints only.
  reference TEXT UNIQUE,
  due_at TEXT,
  closed_at TEXT,
  outcome TEXT
);
CREATE INDEX support_tickets_by_member ON support_tickets (member_id);

CREATE TABLE support_messages (
  -- Their order.
  number INTEGER PRIMARY KEY,
  id TEXT NOT NULL UNIQUE,
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  ticket_id TEXT NOT NULL REFERENCES support_tickets ON DELETE CASCADE,
  sender TEXT NOT NULL,
  body TEXT NOT NULL,
  created_at TEXT NOT NULL
);
CREATE INDEX support_messages_by_member ON support_messages (member_id);
CREATE INDEX support_messages_by_ticket ON support_messages (ticket_id, number);
