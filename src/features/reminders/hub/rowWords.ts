import type { Medication } from '../../../api/reminders/medications';
import type { Reminder } from '../../../api/reminders/reminders';
import { translate } from '../../../i18n/translate';
import { formatClock } from '../../../lib/dates/clockTimes';
import { DAY_NAMES } from '../../../lib/dates/weekdays';
import { MEAL_LABEL, splitMedicationNotes } from '../../../lib/reminders/medicationCopy';
import { dateRangeLabel, oneDayOnly, ymdOnly } from '../dates/reminderDates';
import { clockHour, isAfternoon } from '../form/reminderDraft';

const joined = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join(' · ');

export const dayText = (days: readonly number[]) => {
  if (days.length === DAY_NAMES.length) return translate('ui.more.reminders.everyDay');
  const sorted = [...days].sort();
  if (sorted.join() === '1,2,3,4,5') return translate('ui.more.reminders.weekdays');
  if (sorted.join() === '0,6') return translate('ui.more.reminders.weekends');
  return sorted
    .flatMap((day) => (DAY_NAMES[day] ? translate(`ui.more.reminders.day${DAY_NAMES[day]}`) : []))
    .join(', ');
};

/** 7:05 PM */
export const timeText = ({ hour, minute }: Pick<Reminder, 'hour' | 'minute'>) => {
  const half = translate(isAfternoon(hour) ? 'ui.more.reminders.pm' : 'ui.more.reminders.am');
  return `${clockHour(hour)}:${String(minute).padStart(2, '0')} ${half}`;
};

type RowWords = {
  detail: string;
  /** When it begins and ends, where there is something to say. */
  dates: string | null;
  hasEnded: boolean;
};

export const medicineWords = (medicine: Medication, today: string): RowWords & { schedule: string } => {
  const { dosage, scheduleTimes, daysOfWeek, repeatMode, startDate, endDate } = medicine;
  const { mealTiming } = splitMedicationNotes(medicine);
  const isOnce = repeatMode === 'once';
  const lastDay = ymdOnly(isOnce ? startDate : endDate);
  const hasEnded = lastDay !== null && lastDay < today;
  const days = isOnce ? oneDayOnly(startDate, today) : dayText(daysOfWeek);
  return {
    detail: joined(dosage, mealTiming && MEAL_LABEL[mealTiming]) || translate('ui.more.reminders.noDose'),
    schedule: joined(scheduleTimes.map((time) => formatClock(time)).join(', '), days),
    dates: isOnce
      ? hasEnded
        ? translate('ui.more.reminders.ended')
        : null
      : dateRangeLabel(startDate, endDate, today),
    hasEnded,
  };
};

export const reminderWords = (reminder: Reminder, category: string, today: string): RowWords => {
  const end = ymdOnly(reminder.endDate);
  return {
    detail: joined(category, timeText(reminder), dayText(reminder.daysOfWeek)),
    dates: dateRangeLabel(reminder.startDate, reminder.endDate, today),
    hasEnded: end !== null && end < today,
  };
};
