import { isPlanProposalLink } from '../../../api/coaching/coachPlan';
import type { NotificationItem } from '../../../api/reminders/notifications';

const COACH_NOTE_MAX_AGE_MS = 7 * 24 * 60 * 60 * 1000;

/** The latest word from the coach, for a week. A suggestion is one only until the member has answered it. */
export const recentCoachNotification = (
  notifications: readonly NotificationItem[],
  suggestionWaits: boolean,
  now: Date,
) =>
  notifications.find(
    ({ kind, createdAt, deepLink }) =>
      kind === 'coach' &&
      now.getTime() - Date.parse(createdAt) < COACH_NOTE_MAX_AGE_MS &&
      (suggestionWaits || !isPlanProposalLink(deepLink)),
  );
