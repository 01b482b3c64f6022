import { createListeners } from './createListeners';
import type { LocalNotification, NotificationChannel, Notifications } from './notifications';

export type PlannedNotification = LocalNotification & { at: Date };

type Planned = PlannedNotification & { timer: ReturnType<typeof setTimeout> };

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
  const channel = channels.get(notification.channel);
  if (channel?.importance !== 'high') return;
  if (channel.vibration) navigator.vibrate?.(channel.vibration);
  listeners.tell(notification);
};

/** Stands in for the phone's notifications for as long as the page is open. The page itself draws them. */
export const browserNotifications: Notifications = {
  permission: async () => 'granted',
  showWhileOpen() {},
  async setChannel(channel) {
    channels.set(channel.id, channel);
  },
  show: async (notification) => show(notification),
  async schedule(notification, afterSeconds) {
    cancel(notification.id);
    const fire = () => {
      waiting.delete(notification.id);
      show(notification);
    };
    const delay = afterSeconds * 1000;
    const timer = setTimeout(fire, delay);
    waiting.set(notification.id, { ...notification, at: new Date(Date.now() + delay), timer });
  },
  cancel: async (id) => cancel(id),
  async remove() {},
};
