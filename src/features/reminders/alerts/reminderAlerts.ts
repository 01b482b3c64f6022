import type { NotificationPreferences } from '../../../api/reminders/notificationPreferences';
import type { Reminder, ReminderCategory } from '../../../api/reminders/reminders';
import { type TextKey, translate } from '../../../i18n/translate';
import { type Alert, alertsFor, clockText } from './alert';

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

const SWITCHES: Partial<Record<ReminderCategory, TextKey>> = {
  workout: 'ui.more.notificationSettings.catWorkout',
  meal: 'ui.more.notificationSettings.catMeal',
  water: 'ui.more.notificationSettings.catHydration',
};

/** The names of the switches that silence a reminder which stands in its list as on: they may have been off since long before. */
export const silencingSwitches = (
  reminders: Reminder[],
  preferences: NotificationPreferences | undefined,
): TextKey[] => {
  const ringing = applyReminderPreferences(reminders, preferences);
  const silent = reminders.filter((reminder) => reminder.isEnabled && !ringing.includes(reminder));
  if (silent.length > 0 && !preferences?.masterEnabled) return ['ui.more.notificationSettings.pushTitle'];
  return [...new Set(silent.flatMap(({ category }) => SWITCHES[category] ?? []))];
};

/**
 * They carry no data: that is how they are told from all others. One of every day is one alert, since a phone shows only so many. A
 * medicine has seven: where a phone lets one go by, it forgets that one until the app is opened, and the others still ring.
 */
export const reminderAlerts = (reminders: Reminder[], now: Date): Alert[] =>
  reminders
    .filter(({ isEnabled }) => isEnabled)
    .flatMap(({ id, category, label, hour, minute, playSound, ...schedule }) => {
      const content = {
        title: translate(`ui.lib.reminderNotifications.${category}Title`),
        body: label,
        sound: playSound,
      };
      const name = `reminder/${id}`;
      const alerts = alertsFor(name, { ...schedule, times: [{ hour, minute }] }, now, () => content);
      const isDaily = alerts.length === 7 && !alerts.some(({ when }) => when instanceof Date);
      return isDaily
        ? { ...content, id: `${name}/${clockText(hour, minute)}`, when: { hour, minute } }
        : alerts;
    });
