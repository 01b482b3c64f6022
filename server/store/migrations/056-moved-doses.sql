-- Where a dose was moved that had been taken, its new time was marked as well. Now that follows from the schedules.
DELETE FROM dose_marks WHERE logged_at = '';
