import { browserNotifications, plannedNotifications } from './browserNotifications';
import type { Notifications } from './notifications';

// Journeys, and whoever opens the browser's console, can ask what is still to come.
Object.assign(globalThis, { plannedNotifications });

export const notifications: Notifications = browserNotifications;
