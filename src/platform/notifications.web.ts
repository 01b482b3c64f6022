import { browserNotifications } from './browserNotifications';
import type { Notifications } from './notifications';

export const notifications: Notifications = browserNotifications;
