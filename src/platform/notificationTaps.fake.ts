import type { NotificationTap, NotificationTaps } from './notificationTaps';

const listeners = new Set<(tap: NotificationTap) => void>();
let opening: NotificationTap | null = null;

export const notificationTaps: NotificationTaps = {
  async opening() {
    const tapped = opening;
    opening = null;
    return tapped;
  },
  subscribe(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

export const setOpeningTap = (data: unknown, deliveredAt: number | null = null) => {
  opening = { data, deliveredAt };
};

export const tap = (data: unknown, deliveredAt: number | null = null) => {
  for (const listener of [...listeners]) listener({ data, deliveredAt });
};

export const resetNotificationTaps = () => {
  listeners.clear();
  opening = null;
};
