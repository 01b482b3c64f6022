import { dateLocale, type translate as Translate } from '../../../i18n/translate';
import { diffDays } from '../../../lib/calendarDates';
import { formatDate } from '../../../lib/formatDate';

/** A date as people read it: at noon no time zone moves it to another day. */
export const writtenDate = (date: string, options: Intl.DateTimeFormatOptions) =>
  formatDate(`${date}T12:00:00`, dateLocale('en-GB'), options);

export const nightLabel = (date: string, today: string, translate: typeof Translate) => {
  const ago = diffDays(today, date);
  if (ago <= 0) return translate('ui.recover.recoverySections.lastNight');
  if (ago === 1) return translate('ui.recover.recoverySections.nightBeforeLast');
  return writtenDate(date, { weekday: 'short', day: 'numeric', month: 'short' });
};
