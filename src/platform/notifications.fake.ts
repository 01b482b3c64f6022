import type {
  LocalNotification,
  NotificationChannel,
  NotificationPermission,
  Notifications,
} from './notifications';

/** What the phone's list of notifications holds, by id. */
export const shown = new Map<string, LocalNotification>();
/** What is still to come, by id. */
export const planned = new Map<string, LocalNotification & { afterSeconds: number }>();
export const channels = new Map<string, NotificationChannel>();

let permission: NotificationPermission = 'granted';
let failure: Error | null = null;

const work = async () => {
  if (failure) throw failure;
};

export const notifications: Notifications = {
  async permission() {
    await work();
    return permission;
  },
  showWhileOpen() {},
  async setChannel(channel) {
    await work();
    channels.set(channel.id, channel);
  },
  async show(notification) {
    await work();
    shown.set(notification.id, notification);
  },
  async schedule(notification, afterSeconds) {
    await work();
    planned.set(notification.id, { ...notification, afterSeconds });
  },
  async cancel(id) {
    await work();
    planned.delete(id);
  },
  async remove(id) {
    await work();
    shown.delete(id);
  },
};

export const setNotificationPermission = (next: NotificationPermission) => {
  permission = next;
};

/** Every request fails until this is called with null. */
export const failNotifications = (next: Error | null) => {
  failure = next;
};

export const resetNotifications = () => {
  for (const kept of [shown, planned, channels]) kept.clear();
  permission = 'granted';
  failure = null;
};
