-- They ended at the minute at which they were given.
UPDATE session_credits SET expires_at = date(expires_at, '+330 minutes') || 'T18:29:59.999Z';
