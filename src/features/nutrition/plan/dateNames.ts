import { dateLocale } from '../../../i18n/translate';
import { formatDate } from '../../../lib/formatDate';

const name = (options: Intl.DateTimeFormatOptions) => (date: string) =>
  // Noon is on the date wherever the phone is.
  formatDate(`${date}T12:00:00`, dateLocale(), options);

export const shortWeekday = name({ weekday: 'short' });
export const longWeekday = name({ weekday: 'long' });
const monthAndDay = name({ month: 'short', day: 'numeric' });
/** Stays on one line. */
export const dayAndMonth = (date: string) => monthAndDay(date).replaceAll(' ', '\u00a0');
export const wholeDate = name({ weekday: 'long', month: 'long', day: 'numeric' });
