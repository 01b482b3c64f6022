-- They still asked members to pay for what they had paid.
DELETE FROM notifications
WHERE deep_link IN (
  SELECT 'coach-request?relationshipId=' || id FROM coach_relationships
  WHERE status NOT IN ('accepted', 'awaiting_payment', 'declined', 'expired')
);
