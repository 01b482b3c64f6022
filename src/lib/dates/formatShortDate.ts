import { dateLocale } from '../../i18n/translate';
import { formatDate } from './formatDate';
import { yearUnlessThis } from './yearUnlessThis';

/** Day and month of a moment as people read them, with the year only where it isn't this one. Takes more, such as the hour. */
export const formatShortDate = (
  time: string | Date,
  more?: Intl.DateTimeFormatOptions,
  englishLocale?: string,
) =>
  formatDate(time, dateLocale(englishLocale), {
    day: 'numeric',
    month: 'short',
    ...yearUnlessThis(time),
    ...more,
  });
