import {
  AndroidImportance,
  AndroidNotificationPriority,
  cancelScheduledNotificationAsync,
  dismissNotificationAsync,
  getAllScheduledNotificationsAsync,
  getPermissionsAsync,
  getPresentedNotificationsAsync,
  type NotificationPermissionsStatus,
  type NotificationRequest,
  requestPermissionsAsync,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';

/** Carried by a notification and handed back when it is tapped. `deepLink` is the page to which that leads. */
export type LocalNotificationData = { kind: string; deepLink?: string } & Record<string, string>;

/** What the member can turn off or make louder, each for itself, in the phone's settings. */
export type NotificationChannel = {
  id: string;
  name: string;
  importance: 'low' | 'high';
  /** Without one, a notification may show as a dot on the app's icon. */
  noBadge?: boolean;
  isSilent?: boolean;
  /** Milliseconds, by turns still and shaking. */
  vibration?: number[];
};

export type LocalNotification = {
  /** Takes the place of the one with the same id. */
  id: string;
  /** Without one, the phone's common channel for the app's notifications, which rings and shakes. */
  channel?: string;
  title: string;
  body?: string;
  data?: LocalNotificationData;
  /** A channel that rings or shakes does so all the same, unless both are off here. */
  sound?: boolean;
  /** For phones that know no channels yet; as there. */
  vibration?: number[];
  /** Can't be swiped away and outlasts a tap: it stays until it is removed. */
  ongoing?: boolean;
};

/** As the phone lists them; `data` is as it gives it back. */
export type ListedNotification = { id: string; data: unknown };

/** `shownAt` is in milliseconds. */
export type ShownNotification = ListedNotification & { shownAt: number };

/** By the phone's clock; 0 is Sunday, and without a weekday it is each day. */
export type WeeklyTime = { weekday?: number; hour: number; minute: number };

/** "denied" is for good: only the phone's settings can change it. */
export type NotificationPermission = 'granted' | 'denied' | 'undetermined';

export type Notifications = {
  /** As it stands: this doesn't ask the member. */
  permission(): Promise<NotificationPermission>;
  /** Asks the member, where the phone still lets the app ask. */
  requestPermission(): Promise<NotificationPermission>;
  /** The phone shows nothing while the app is open unless this has said, by its data, whether it may ring or shake. */
  showWhileOpen(ringsOrShakes: (data: unknown) => boolean): void;
  setChannel(channel: NotificationChannel): Promise<void>;
  show(notification: LocalNotification): Promise<void>;
  schedule(notification: LocalNotification, afterSeconds: number): Promise<void>;
  scheduleAt(notification: LocalNotification, at: Date): Promise<void>;
  /** Again and again, until it is cancelled. */
  scheduleWeekly(notification: LocalNotification, time: WeeklyTime): Promise<void>;
  /** Those still to come, and those that the phone has refused. */
  planned(): Promise<ListedNotification[]>;
  /** Those that have been shown and are still in the phone's list. */
  presented(): Promise<ShownNotification[]>;
  /** Of one that is still to come. */
  cancel(id: string): Promise<void>;
  /** Of one that has been shown. */
  remove(id: string): Promise<void>;
};

const permissionOf = ({ granted, canAskAgain }: NotificationPermissionsStatus): NotificationPermission => {
  if (granted) return 'granted';
  return canAskAgain ? 'undetermined' : 'denied';
};

const contentOf = ({ title, body, data, sound, vibration, ongoing = false }: LocalNotification) => ({
  title,
  // A phone takes an empty field for a wish.
  ...(data && { data }),
  ...(body !== undefined && { body }),
  ...(sound !== undefined && { sound }),
  ...(vibration && { vibrate: vibration }),
  ...(ongoing && { sticky: true, autoDismiss: false, priority: AndroidNotificationPriority.LOW }),
});

const listed = ({ identifier, content }: NotificationRequest): ListedNotification => ({
  id: identifier,
  data: content.data,
});

export const notifications: Notifications = {
  permission: async () => permissionOf(await getPermissionsAsync()),
  requestPermission: async () => permissionOf(await requestPermissionsAsync()),
  showWhileOpen(ringsOrShakes) {
    setNotificationHandler({
      handleNotification: async ({ request }) => ({
        shouldShowBanner: true,
        shouldShowList: true,
        shouldPlaySound: ringsOrShakes(request.content.data),
        shouldSetBadge: false,
      }),
    });
  },
  async setChannel({ id, name, importance, noBadge, isSilent, vibration }) {
    await setNotificationChannelAsync(id, {
      name,
      importance: importance === 'high' ? AndroidImportance.HIGH : AndroidImportance.LOW,
      showBadge: !noBadge,
      ...(isSilent && { sound: null }),
      ...(vibration && { vibrationPattern: vibration, enableVibrate: true }),
    });
  },
  async show(notification) {
    await scheduleNotificationAsync({
      identifier: notification.id,
      content: contentOf(notification),
      trigger: notification.channel ? { channelId: notification.channel } : null,
    });
  },
  async schedule(notification, seconds) {
    await scheduleNotificationAsync({
      identifier: notification.id,
      content: contentOf(notification),
      trigger: {
        type: SchedulableTriggerInputTypes.TIME_INTERVAL,
        seconds,
        channelId: notification.channel,
      },
    });
  },
  async scheduleAt(notification, date) {
    await scheduleNotificationAsync({
      identifier: notification.id,
      content: contentOf(notification),
      trigger: { type: SchedulableTriggerInputTypes.DATE, date, channelId: notification.channel },
    });
  },
  async scheduleWeekly(notification, { weekday, hour, minute }) {
    const time = { hour, minute, channelId: notification.channel };
    await scheduleNotificationAsync({
      identifier: notification.id,
      content: contentOf(notification),
      trigger:
        weekday === undefined
          ? { type: SchedulableTriggerInputTypes.DAILY, ...time }
          : { type: SchedulableTriggerInputTypes.WEEKLY, weekday: weekday + 1, ...time },
    });
  },
  async planned() {
    const requests = await getAllScheduledNotificationsAsync();
    return requests.map(listed);
  },
  async presented() {
    const notifications = await getPresentedNotificationsAsync();
    return notifications.map(({ request, date }) => ({ ...listed(request), shownAt: date }));
  },
  cancel: cancelScheduledNotificationAsync,
  remove: dismissNotificationAsync,
};
