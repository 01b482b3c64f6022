import type { NotificationPreferences } from '../../../api/reminders/notificationPreferences';
import type { Reminder } from '../../../api/reminders/reminders';
import { translate } from '../../../i18n/translate';
import { type Alert, alertsFor } from './alert';

/** Those that the member wants to be disturbed by. Without an answer about that, all of them. */
export const applyReminderPreferences = (
  reminders: Reminder[],
  preferences: NotificationPreferences | undefined,
): Reminder[] => {
  if (!preferences) return reminders;
  if (!preferences.masterEnabled) return [];
  const { workoutReminders: workout, mealReminders: meal, hydrationReminders: water } = preferences;
  const wanted = { workout, meal, water, measurement: true, general: true };
  return reminders.filter(({ category }) => wanted[category]);
};

/** They carry no data: that is how they are told from all others. */
export const reminderAlerts = (reminders: Reminder[], now: Date): Alert[] =>
  reminders
    .filter(({ isEnabled }) => isEnabled)
    .flatMap(({ id, category, label, hour, minute, playSound, ...schedule }) =>
      alertsFor(`reminder/${id}`, { ...schedule, times: [{ hour, minute }] }, now, () => ({
        title: translate(`ui.lib.reminderNotifications.${category}Title`),
        body: label,
        sound: playSound,
      })),
    );
