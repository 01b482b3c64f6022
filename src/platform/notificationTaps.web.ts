import { appConfig } from './appConfig';
import type { NotificationTap, NotificationTaps } from './notificationTaps';

/** Carries a simulated tap; journeys dispatch it on the page. */
const TEST_EVENT = 'quvera:notification-tap';

// The browser shows no notifications of ours: only a build with test tools has anything to tap.
export const notificationTaps: NotificationTaps = {
  opening: async () => null,
  subscribe(listener) {
    if (!appConfig.testTools) return () => {};
    const follow = (event: Event) => listener((event as CustomEvent<NotificationTap>).detail);
    window.addEventListener(TEST_EVENT, follow);
    return () => window.removeEventListener(TEST_EVENT, follow);
  },
};
