-- A notice can be written later than what it is about has happened; the number orders those of the same moment.
DROP INDEX notifications_by_member;
CREATE INDEX notifications_by_moment ON notifications (member_id, created_at, number);
