import { fetchNotificationPreferences } from '../../../api/reminders/notificationPreferences';
import { fetchReminders } from '../../../api/reminders/reminders';
import { notifications } from '../../../platform/notifications';
import { applyReminderPreferences } from './reminderAlerts';
import { syncScheduledNotifications } from './syncAlerts';

/** For a member who has just allowed notifications or changed what may disturb them. Never fails. */
export const resyncLocalReminders = async (): Promise<void> => {
  try {
    if ((await notifications.permission()) !== 'granted') return;
    const [reminders, preferences] = await Promise.all([fetchReminders(), fetchNotificationPreferences()]);
    await syncScheduledNotifications(applyReminderPreferences(reminders, preferences));
  } catch {
    // The next return to the app tries again.
  }
};
