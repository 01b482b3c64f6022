import type { NotificationPermission } from './notifications';

/** The page draws its notices itself, for which nobody needs to be asked. */
export const browserNotificationPermission = {
  current: (): NotificationPermission => 'granted',
  ask: (): NotificationPermission => 'granted',
};
