import { dateLocale } from '../../i18n/translate';
import { formatDate } from './formatDate';

/** A calendar date, YYYY-MM-DD, as people read it. English follows the phone's own locale where none is named. */
export const dateInWords = (date: string, options: Intl.DateTimeFormatOptions, englishLocale?: string) =>
  // Noon is on that date wherever the phone is.
  formatDate(`${date}T12:00:00`, dateLocale(englishLocale), options);
