import type { NotificationPermission } from './notifications';

/** Set in the browser's storage by journeys and by whoever tries a phone on which nobody has been asked yet. */
const PERMISSION = 'simulated-notifications/permission';

const current = () => (localStorage.getItem(PERMISSION) ?? 'granted') as NotificationPermission;

/** A plain question stands in for the phone's dialog; a refusal is for good. */
export const browserNotificationPermission = {
  current,
  ask(): NotificationPermission {
    if (current() === 'undetermined') {
      const isAllowed = window.confirm('Simulated phone: may Quvera send notifications?');
      localStorage.setItem(PERMISSION, isAllowed ? 'granted' : 'denied');
    }
    return current();
  },
};
