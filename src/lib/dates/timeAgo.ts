import { dateLocale, translate } from '../../i18n/translate';
import { clock } from '../../platform/clock';
import { formatTimeOfDay } from './clockTimes';
import { formatDate } from './formatDate';
import { localDateString } from './localDate';
import { yearUnlessThis } from './yearUnlessThis';

const MINUTE_MS = 60_000;

const monthAndDay = (time: Date | string, now: Date) =>
  formatDate(time, dateLocale(), { month: 'short', day: 'numeric', ...yearUnlessThis(time, now) });

/** Rounds to the nearest minute or hour, and gives the date of what is a day ago or more. */
export const timeAgo = (iso: string | null | undefined, now = clock.now()) => {
  const then = Date.parse(iso ?? '');
  if (!iso || Number.isNaN(then)) return translate('ui.lib.format.never');
  const minutes = Math.round((now.getTime() - then) / MINUTE_MS);
  if (minutes < 1) return translate('ui.lib.format.justNow');
  if (minutes < 60) return translate('ui.lib.format.minutesAgo', { minutes });
  const hours = Math.round(minutes / 60);
  if (hours < 24) return translate('ui.lib.format.hoursAgo', { hours });
  return monthAndDay(iso, now);
};

/** Counts only what is over: 119 minutes are 1h 59m. */
export const agoShort = (timestamp: number, now = clock.now()) => {
  const minutes = Math.floor((now.getTime() - timestamp) / MINUTE_MS);
  if (minutes < 1) return translate('ui.lib.format.justNow');
  if (minutes < 60) return translate('ui.lib.format.minutesAgoShort', { minutes });
  const hours = Math.floor(minutes / 60);
  if (hours < 24) return translate('ui.lib.format.hoursMinutesAgoShort', { hours, minutes: minutes % 60 });
  return translate('ui.lib.format.daysAgoShort', { days: Math.floor(hours / 24) });
};

export const formatDayAndTime = (at: Date | string, now = clock.now()) => {
  const time = formatTimeOfDay(at);
  const day = localDateString(at);
  if (day === localDateString(now)) return translate('ui.lib.format.todayAt', { time });
  const yesterday = new Date(now.getFullYear(), now.getMonth(), now.getDate() - 1);
  if (day === localDateString(yesterday)) return translate('ui.lib.format.yesterdayAt', { time });
  return translate('ui.lib.format.dateAt', { date: monthAndDay(at, now), time });
};
