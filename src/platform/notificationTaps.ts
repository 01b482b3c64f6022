import {
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getLastNotificationResponse,
  type NotificationResponse,
} from 'expo-notifications';

/** `deliveredAt` is when the notification appeared, in milliseconds; the tap may come days later. */
export type NotificationTap = { data: unknown; deliveredAt: number | null };

export type NotificationTaps = {
  /** The tap that opened the app; each tap is told once, here or to a listener. */
  opening(): Promise<NotificationTap | null>;
  subscribe(listener: (tap: NotificationTap) => void): () => void;
};

const tapOf = ({ notification }: NotificationResponse): NotificationTap => ({
  data: notification.request.content.data,
  deliveredAt: notification.date || null,
});

export const notificationTaps: NotificationTaps = {
  async opening() {
    const response = getLastNotificationResponse();
    if (!response) return null;
    // Android keeps the script running after Back has closed the app: the next start would follow the tap again.
    clearLastNotificationResponse();
    return tapOf(response);
  },
  subscribe(listener) {
    const subscription = addNotificationResponseReceivedListener((response) => {
      clearLastNotificationResponse();
      listener(tapOf(response));
    });
    return () => subscription.remove();
  },
};
