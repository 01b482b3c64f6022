import { createListeners } from './createListeners';
import type { LocalNotification, NotificationChannel, Notifications } from './notifications';

export type PlannedNotification = LocalNotification & { at: Date };

type Planned = PlannedNotification & { timer: ReturnType<typeof setTimeout> };

/** A browser takes a longer wait for none at all. */
const LONGEST_TIMER_MS = 2 ** 31 - 1;

const channels = new Map<string, NotificationChannel>();
const waiting = new Map<string, Planned>();
const listeners = createListeners<[LocalNotification]>();

/** Those still to come, the next one first. */
export const plannedNotifications = (): PlannedNotification[] =>
  [...waiting.values()].map(({ timer, ...planned }) => planned).sort((a, b) => Number(a.at) - Number(b.at));

/** Tells of each notification that a phone would show above whatever the member is doing. */
export const onNotification = listeners.subscribe;

const cancel = (id: string) => {
  clearTimeout(waiting.get(id)?.timer);
  waiting.delete(id);
};

const show = (notification: LocalNotification) => {
  const channel = notification.channel ? channels.get(notification.channel) : undefined;
  if (notification.channel && channel?.importance !== 'high') return;
  if (channel?.vibration) navigator.vibrate?.(channel.vibration);
  listeners.tell(notification);
};

const scheduleAt = (notification: LocalNotification, at: Date) => {
  cancel(notification.id);
  const wait = () => {
    const left = Math.max(0, at.getTime() - Date.now());
    const timer = setTimeout(left > LONGEST_TIMER_MS ? wait : fire, Math.min(left, LONGEST_TIMER_MS));
    waiting.set(notification.id, { ...notification, at, timer });
  };
  const fire = () => {
    waiting.delete(notification.id);
    show(notification);
  };
  wait();
};

/** Stands in for the phone's notifications for as long as the page is open. The page itself draws them. */
export const browserNotifications: Notifications = {
  permission: async () => 'granted',
  requestPermission: async () => 'granted',
  showWhileOpen() {},
  async setChannel(channel) {
    channels.set(channel.id, channel);
  },
  show: async (notification) => show(notification),
  schedule: async (notification, afterSeconds) =>
    scheduleAt(notification, new Date(Date.now() + afterSeconds * 1000)),
  scheduleAt: async (notification, at) => scheduleAt(notification, at),
  planned: async () => plannedNotifications(),
  cancel: async (id) => cancel(id),
  async remove() {},
};
