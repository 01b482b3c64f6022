import { dateLocale } from '../../i18n/translate';
import { clock } from '../../platform/clock';
import { addDays } from '../dates/calendarDates';
import { formatDate } from '../dates/formatDate';
import { localDateString } from '../dates/localDate';

// Professionals work by India's calendar, wherever the member's phone is.
const INDIA_OFFSET_MS = 19_800_000;

/** How many days the request form offers, today included. */
export const PREFERRED_DAYS_AHEAD = 7;

/** A day to choose. `date` lies on it where the phone is, and only serves to draw its label. */
export type DayChoice = { key: string; date: Date };

type Moment = Date | string | number;

export const indiaDateKey = (moment: Moment) =>
  new Date(new Date(moment).getTime() + INDIA_OFFSET_MS).toISOString().slice(0, 10);

/** From India's today on. */
export const bookingDays = (count: number, now: Moment = clock.now()): DayChoice[] =>
  Array.from({ length: count }, (_, day) => {
    const key = addDays(indiaDateKey(now), day);
    return { key, date: new Date(`${key}T12:00:00`) };
  });

/** From the phone's own today on. */
export const upcomingDays = (count: number, now: Moment = clock.now()): DayChoice[] =>
  Array.from({ length: count }, (_, day) => {
    const key = addDays(localDateString(now), day);
    return { key, date: new Date(`${key}T00:00:00`) };
  });

/** The day that a member once wished for, unless it is over in India. */
export const preferredDayForBooking = (stored: string | null | undefined, now: Moment = clock.now()) => {
  if (!stored) return null;
  const key = new Date(stored).toISOString().slice(0, 10);
  return key >= indiaDateKey(now) ? key : null;
};

/** Sat 7 Mar. A day without a time is the same one on every phone. */
export const formatPreferredDay = (day: Moment, locale = dateLocale()) =>
  formatDate(day, locale, { weekday: 'short', day: 'numeric', month: 'short', timeZone: 'UTC' });

/** Sat 7 Mar, 2:05 PM: for deadlines and for what has happened. */
export const formatReplyBy = (moment: Moment, locale = dateLocale()) => {
  const date = formatDate(moment, locale, { weekday: 'short', day: 'numeric', month: 'short' });
  return `${date}, ${formatDate(moment, locale, { hour: 'numeric', minute: '2-digit' })}`;
};
