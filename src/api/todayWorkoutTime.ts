import { formatTimeOfDay } from '../lib/dates/clockTimes';
import { localDateString } from '../lib/dates/localDate';
import { isScheduledOn } from '../lib/reminders/isScheduledOn';
import type { Reminder } from './reminders/reminders';

/** When the member means to train today, as the phone writes clock times; null without such a reminder. */
export const todayWorkoutTime = (reminders: readonly Reminder[], now: Date): string | null => {
  const minutes = reminders
    .filter(
      (reminder) =>
        reminder.isEnabled &&
        reminder.category === 'workout' &&
        isScheduledOn(reminder, localDateString(now)),
    )
    .map((reminder) => reminder.hour * 60 + reminder.minute);
  if (minutes.length === 0) return null;
  return formatTimeOfDay(new Date(now).setHours(0, Math.min(...minutes), 0, 0));
};
