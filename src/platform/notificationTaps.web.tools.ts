import { onNotificationTap } from './browserNotifications';
import type { NotificationTap, NotificationTaps } from './notificationTaps';

const EVENT = 'quvera:notification-tap';

/** Journeys also tap one that was never shown, by dispatching the event on the page, with the tap as its detail. */
export const notificationTaps: NotificationTaps = {
  opening: async () => null,
  subscribe(listener) {
    const follow = (event: Event) => listener((event as CustomEvent<NotificationTap>).detail);
    window.addEventListener(EVENT, follow);
    const stop = onNotificationTap(listener);
    return () => {
      stop();
      window.removeEventListener(EVENT, follow);
    };
  },
};
