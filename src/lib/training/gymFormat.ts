import { dateLocale, translate } from '../../i18n/translate';
import { capitalized } from '../capitalized';
import { englishClock } from '../dates/englishDates';
import { formatDate } from '../dates/formatDate';
import { isWeekday } from '../dates/weekdays';

/** A weekday's short name; any other word stays as it is. */
export const gymDayShort = (day: string) =>
  isWeekday(day) ? translate(`ui.lib.agenda.day${capitalized(day)}`) : day;

/** A gym's hours are kept as "18:30"; the letters are the same in every language. */
export const fmtGymTime = (time: string | null | undefined) => {
  if (!time) return '';
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  return englishClock(hour, minute);
};

export const fmtGymRange = (
  opensAt: string | null | undefined,
  closesAt: string | null | undefined,
  closed: boolean,
) =>
  closed || !opensAt || !closesAt
    ? translate('ui.lib.gymFormat.closed')
    : `${fmtGymTime(opensAt)} – ${fmtGymTime(closesAt)}`;

export const fmtGymDate = (moment: string) =>
  formatDate(moment, dateLocale(), { day: 'numeric', month: 'short' });

/** In the phone's own way of writing, whatever the app's language. */
export const fmtGymDateTime = (moment: string) =>
  formatDate(moment, undefined, { day: 'numeric', month: 'short', hour: 'numeric', minute: '2-digit' });
