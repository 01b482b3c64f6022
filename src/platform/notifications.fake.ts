import { clock } from './clock';
import type {
  LocalNotification,
  NotificationChannel,
  NotificationPermission,
  Notifications,
  WeeklyTime,
} from './notifications';

/** What the phone's list of notifications holds, by id. */
export const shown = new Map<string, LocalNotification>();
const shownAt = new Map<string, number>();
/** What is still to come, by id. */
export const planned = new Map<
  string,
  LocalNotification & { afterSeconds?: number; at?: Date; weekly?: WeeklyTime }
>();
export const channels = new Map<string, NotificationChannel>();

let permission: NotificationPermission = 'granted';
let answer: NotificationPermission = 'granted';
let failure: Error | null = null;

const work = async () => {
  if (failure) throw failure;
};

export const notifications: Notifications = {
  async permission() {
    await work();
    return permission;
  },
  async requestPermission() {
    await work();
    if (permission === 'undetermined') permission = answer;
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
    shownAt.set(notification.id, clock.now().getTime());
  },
  async schedule(notification, afterSeconds) {
    await work();
    planned.set(notification.id, { ...notification, afterSeconds });
  },
  async scheduleAt(notification, at) {
    await work();
    planned.set(notification.id, { ...notification, at });
  },
  async scheduleWeekly(notification, weekly) {
    await work();
    planned.set(notification.id, { ...notification, weekly });
  },
  async planned() {
    await work();
    return [...planned.values()].map(({ id, data }) => ({ id, data }));
  },
  async presented() {
    await work();
    return [...shown.values()].map(({ id, data }) => ({ id, data, shownAt: shownAt.get(id) ?? 0 }));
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

/** `whenAsked` is what the member answers to a phone that may still ask. */
export const setNotificationPermission = (
  next: NotificationPermission,
  whenAsked: NotificationPermission = 'granted',
) => {
  permission = next;
  answer = whenAsked;
};

/** Every request fails until this is called with null. */
export const failNotifications = (next: Error | null) => {
  failure = next;
};

export const resetNotifications = () => {
  for (const kept of [shown, planned, channels]) kept.clear();
  setNotificationPermission('granted');
  failure = null;
};
