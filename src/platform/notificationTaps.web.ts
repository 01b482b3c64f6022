import type { NotificationTaps } from './notificationTaps';

// The browser shows no notifications of ours, so nothing can be tapped.
export const notificationTaps: NotificationTaps = {
  opening: async () => null,
  subscribe: () => () => {},
};
