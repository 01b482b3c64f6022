import type { NotificationItem } from '../../../api/notifications';

const COACH_NOTE_MAX_AGE_MS = 7 * 24 * 60 * 60 * 1000;

/** The latest word from the coach, for a week. */
export const recentCoachNotification = (notifications: readonly NotificationItem[], now: Date) =>
  notifications.find(
    ({ kind, createdAt }) =>
      kind === 'coach' && now.getTime() - Date.parse(createdAt) < COACH_NOTE_MAX_AGE_MS,
  );
