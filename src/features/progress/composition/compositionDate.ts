import { dateLocale } from '../../../i18n/translate';
import { formatDate } from '../../../lib/dates/formatDate';
import { yearUnlessThis } from '../../../lib/dates/yearUnlessThis';

/** Tue, 5 Mar */
export const compositionDate = (moment: string) =>
  formatDate(moment, dateLocale('en-GB'), {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
    ...yearUnlessThis(moment),
  });
