import { onNotificationTap } from './browserNotifications';
import type { NotificationTaps } from './notificationTaps';

/** A notice is gone with its page, so that no tap ever opens the app. */
export const notificationTaps: NotificationTaps = {
  opening: async () => null,
  subscribe: onNotificationTap,
};
