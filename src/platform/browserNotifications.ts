import { browserNotificationPermission } from './browserNotificationPermission';
import { createListeners } from './createListeners';
import type { LocalNotification, NotificationChannel, Notifications, WeeklyTime } from './notifications';
import type { NotificationTap } from './notificationTaps';

type PlannedNotification = LocalNotification & { at: Date; weekly?: WeeklyTime };

/** A browser takes a longer wait for none at all. */
const LONGEST_TIMER_MS = 2 ** 31 - 1;
/** What was due while no page was open stays away: it would come hours later, and all of it at once. */
const LATEST_MS = 60_000;

/** One entry each, in the storage that answers at once: of two open pages, only one may bring a notification. */
const KEY_START = 'planned-notification/';

const channels = new Map<string, NotificationChannel>();
const timers = new Map<string, ReturnType<typeof setTimeout>>();
const arrivals = createListeners<[LocalNotification]>();
const taps = createListeners<[NotificationTap]>();

const read = (id: string): PlannedNotification | null => {
  const entry = localStorage.getItem(KEY_START + id);
  if (!entry) return null;
  const planned = JSON.parse(entry);
  return { ...planned, at: new Date(planned.at) };
};

/** Those still to come, the next one first. */
export const plannedNotifications = (): PlannedNotification[] =>
  Object.keys(localStorage)
    .flatMap((key) => (key.startsWith(KEY_START) ? (read(key.slice(KEY_START.length)) ?? []) : []))
    .sort((one, other) => Number(one.at) - Number(other.at));

/** Tells of each notification that a phone would show above whatever the member is doing. */
export const onNotification = arrivals.subscribe;

export const onNotificationTap = taps.subscribe;
export const tapNotification = ({ data }: LocalNotification) => taps.tell({ data, deliveredAt: Date.now() });

const show = (notification: LocalNotification) => {
  const channel = notification.channel ? channels.get(notification.channel) : undefined;
  if (channel?.importance === 'low' || browserNotificationPermission.current() !== 'granted') return;
  const vibration = channel ? channel.vibration : notification.vibration;
  if (vibration) navigator.vibrate?.(vibration);
  arrivals.tell(notification);
};

const cancel = (id: string) => {
  clearTimeout(timers.get(id));
  timers.delete(id);
  localStorage.removeItem(KEY_START + id);
};

const nextOf = ({ weekday, hour, minute }: WeeklyTime) => {
  const next = new Date();
  if (weekday !== undefined) next.setDate(next.getDate() + ((weekday - next.getDay() + 7) % 7));
  next.setHours(hour, minute, 0, 0);
  if (next.getTime() <= Date.now()) next.setDate(next.getDate() + (weekday === undefined ? 1 : 7));
  return next;
};

const bring = (id: string, due: number) => {
  const planned = read(id);
  // Changed meanwhile, or another page has brought it.
  if (planned?.at.getTime() !== due) return;
  const { at, weekly, ...notification } = planned;
  cancel(id);
  if (weekly) plan({ ...planned, at: nextOf(weekly) });
  if (Date.now() - due <= LATEST_MS) show(notification);
};

const waitFor = (id: string, due: number) => {
  const left = Math.max(0, due - Date.now());
  const next = left > LONGEST_TIMER_MS ? waitFor : bring;
  clearTimeout(timers.get(id));
  timers.set(id, setTimeout(next, Math.min(left, LONGEST_TIMER_MS), id, due));
};

const plan = (planned: PlannedNotification) => {
  localStorage.setItem(KEY_START + planned.id, JSON.stringify(planned));
  waitFor(planned.id, planned.at.getTime());
};

for (const { id, at } of plannedNotifications()) waitFor(id, at.getTime());

/** Stands in for the phone's notifications for as long as the page is open. The page itself draws them. */
export const browserNotifications: Notifications = {
  permission: async () => browserNotificationPermission.current(),
  requestPermission: async () => browserNotificationPermission.ask(),
  showWhileOpen() {},
  async setChannel(channel) {
    channels.set(channel.id, channel);
  },
  show: async (notification) => show(notification),
  schedule: async (notification, afterSeconds) =>
    plan({ ...notification, at: new Date(Date.now() + afterSeconds * 1000) }),
  scheduleAt: async (notification, at) => plan({ ...notification, at }),
  scheduleWeekly: async (notification, weekly) => plan({ ...notification, weekly, at: nextOf(weekly) }),
  planned: async () => plannedNotifications().map(({ id, data }) => ({ id, data })),
  presented: async () => [],
  cancel: async (id) => cancel(id),
  async remove() {},
};
