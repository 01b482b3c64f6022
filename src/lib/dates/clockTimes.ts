import { clock } from '../../platform/clock';
import { formatDate } from './formatDate';

const hoursAndMinutes = (text: string) => text.split(':').slice(0, 2).map(Number);

/** The clock as the phone writes it in English, with 12 hours or 24. */
export const formatTimeOfDay = (time: Date | string | number) =>
  formatDate(time, undefined, { hour: 'numeric', minute: '2-digit' });

/** A time written as HH:MM, the way the phone writes clock times. */
export const formatClock = (text: string, now = clock.now()) => {
  const [hours, minutes] = hoursAndMinutes(text);
  return formatTimeOfDay(new Date(now).setHours(hours || 0, minutes || 0, 0, 0));
};

/** Seconds as 1:05, without hours: an hour is 60:00. */
export const formatMmSs = (seconds: number) => {
  const whole = Math.max(0, Math.round(seconds));
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
};

/** Today's moment of a time written as HH:MM, or null where that can't be read. */
export const todayAtIso = (text: string, now = clock.now()) => {
  const [hours = Number.NaN, minutes = Number.NaN] = hoursAndMinutes(text);
  const moment = new Date(new Date(now).setHours(hours, minutes, 0, 0));
  return Number.isNaN(moment.getTime()) ? null : moment.toISOString();
};
