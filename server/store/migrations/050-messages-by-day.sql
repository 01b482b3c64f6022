CREATE INDEX coach_messages_by_day ON coach_messages (member_id, sender, created_at);
CREATE INDEX unread_coach_messages ON coach_messages (member_id, professional_id) WHERE sender = 'coach' AND read_at IS NULL;
