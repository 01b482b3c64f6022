import type { translate as Translate } from '../../../i18n/translate';
import { diffDays } from '../../../lib/dates/calendarDates';
import { dateInWords } from '../../../lib/dates/dateInWords';

export const nightInWords = (date: string, options: Intl.DateTimeFormatOptions) =>
  dateInWords(date, options, 'en-GB');

export const nightLabel = (date: string, today: string, translate: typeof Translate) => {
  const ago = diffDays(today, date);
  if (ago <= 0) return translate('ui.recover.recoverySections.lastNight');
  if (ago === 1) return translate('ui.recover.recoverySections.nightBeforeLast');
  return nightInWords(date, { weekday: 'short', day: 'numeric', month: 'short' });
};
