import { addDays, diffDays, weekdayIndex } from './calendarDates';
import { WEEKDAY_KEYS, type Weekday } from './weekdays';

/** Months are texts, YYYY-MM: they compare by themselves, and the dates of a month begin with it. */
export const monthOf = (date: string): string => date.slice(0, 7);

export const monthAfter = (month: string, step = 1): string =>
  new Date(Date.UTC(Number(month.slice(0, 4)), Number(month.slice(5)) - 1 + step)).toISOString().slice(0, 7);

export const daysIn = (month: string): number => diffDays(`${monthAfter(month)}-01`, `${month}-01`);

/** The same day so many months later, or that month's last. */
export const monthsLater = (date: string, count: number): string => {
  const month = monthAfter(monthOf(date), count);
  return `${month}-${String(Math.min(Number(date.slice(8)), daysIn(month))).padStart(2, '0')}`;
};

/** Those that are over, from `from` to `date`. */
export const wholeMonths = (date: string, from: string): number => {
  const months =
    (Number(date.slice(0, 4)) - Number(from.slice(0, 4))) * 12 +
    Number(date.slice(5, 7)) -
    Number(from.slice(5, 7));
  return monthsLater(from, months) > date ? months - 1 : months;
};

/** The dates of a month in weeks of seven, with null where a week reaches beyond it. */
export const monthWeeks = (month: string, firstWeekday: Weekday): (string | null)[][] => {
  const first = `${month}-01`;
  const before = (weekdayIndex(first) - WEEKDAY_KEYS.indexOf(firstWeekday) + 7) % 7;
  return Array.from({ length: Math.ceil((before + daysIn(month)) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_, place) => {
      const date = addDays(first, week * 7 + place - before);
      return monthOf(date) === month ? date : null;
    }),
  );
};
