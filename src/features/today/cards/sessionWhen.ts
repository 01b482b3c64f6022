import { dateLocale, translate } from '../../../i18n/translate';
import { addDays } from '../../../lib/dates/calendarDates';
import { formatTimeOfDay } from '../../../lib/dates/clockTimes';
import { formatDate } from '../../../lib/dates/formatDate';
import { localDateString } from '../../../lib/dates/localDate';

/** A session's time, with its day unless that is today. */
export const sessionWhen = (scheduledAt: string, now: Date) => {
  const time = formatTimeOfDay(scheduledAt);
  const [day, today] = [localDateString(scheduledAt), localDateString(now)];
  if (day === today) return time;
  if (day === addDays(today, 1)) return translate('ui.today.today.tomorrowAt', { time });
  const date = formatDate(scheduledAt, dateLocale('en-GB'), {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
  });
  return translate('ui.today.today.dateAt', { date, time });
};
