import type { NotificationTap, NotificationTaps } from './notificationTaps';

const EVENT = 'quvera:notification-tap';

/** Journeys tap a notification by dispatching the event on the page, with the tap as its detail. */
export const notificationTaps: NotificationTaps = {
  opening: async () => null,
  subscribe(listener) {
    const follow = (event: Event) => listener((event as CustomEvent<NotificationTap>).detail);
    window.addEventListener(EVENT, follow);
    return () => window.removeEventListener(EVENT, follow);
  },
};
