import { dateLocale } from '../../../i18n/translate';
import { formatDate } from '../../../lib/dates/formatDate';

/** Tue, 5 Mar */
export const compositionDate = (moment: string) =>
  formatDate(moment, dateLocale('en-GB'), { weekday: 'short', day: 'numeric', month: 'short' });
