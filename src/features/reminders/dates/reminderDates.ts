import { translate } from '../../../i18n/translate';
import { addDays, diffDays, weekdayIndex } from '../../../lib/dates/calendarDates';
import { ENGLISH_MONTHS } from '../../../lib/dates/englishNames';
import { localDateString } from '../../../lib/dates/localDate';

/** The longest range that a member can give as a number of days. */
export const MAX_DAYS = 365;

/** The server may send a time behind a date. */
export const ymdOnly = (date?: string | null) => date?.slice(0, 10) || null;

/** As schedules count them: from 0, Sunday. */
export const scheduleWeekday = (date: string) => (weekdayIndex(date) + 1) % 7;

/** 5 Mar, and 5 Mar 2027 in another year. */
export const shortDate = (date: string, today = localDateString()) => {
  const [year = '', month, day] = date.split('-');
  const words = `${Number(day)} ${ENGLISH_MONTHS[Number(month) - 1]?.slice(0, 3)}`;
  return today.startsWith(year) ? words : `${words} ${year}`;
};

/** For what happens on one day, instead of its weekdays. */
export const oneDayOnly = (date: string, today = localDateString()) =>
  translate('ui.more.reminders.onceOn', { date: shortDate(date.slice(0, 10), today) });

/** What there is to say about the first and the last day of a schedule; null for one that simply holds. */
export const dateRangeLabel = (
  startDate?: string | null,
  endDate?: string | null,
  today = localDateString(),
): string | null => {
  const [start, end] = [ymdOnly(startDate), ymdOnly(endDate)];
  if (end && end < today) return translate('ui.lib.reminderSchedule.ended');
  if (start && start > today) {
    return end
      ? translate('ui.lib.reminderSchedule.range', {
          start: shortDate(start, today),
          end: shortDate(end, today),
        })
      : translate('ui.lib.reminderSchedule.from', { date: shortDate(start, today) });
  }
  if (!end) return null;
  return end === today
    ? translate('ui.lib.reminderSchedule.endsToday')
    : translate('ui.lib.reminderSchedule.until', { date: shortDate(end, today) });
};

/** Counts both; 0 or less where the last date is before the first. */
export const daysInclusive = (first: string, last: string) => diffDays(last, first) + 1;

export const endDateFromDays = (first: string, days: number) =>
  addDays(first, Math.max(1, Math.round(days)) - 1);
