import { clock } from '../../platform/clock';
import { ENGLISH_MONTHS, ENGLISH_WEEKDAYS } from './englishNames';
import { dateFormat } from './formatDate';

// Medicines and reminders speak of days and times in these words whatever the language of the app and the
// phone, in the phone's time zone.

type Time = Date | string;

const weekday = (time: Time) => ENGLISH_WEEKDAYS[new Date(time).getDay()] ?? '';

// Asking the phone takes as long as making a format, and every row of a list of medicines would ask.
let known = { offset: Number.NaN, zone: '' };
const phoneZone = () => {
  const offset = clock.offsetMinutes();
  if (offset !== known.offset) known = { offset, zone: clock.zone() };
  return known.zone;
};

/** What a clock is marked with in a time zone, such as IST; empty where the phone doesn't know. */
export const zoneMark = (time: Time, zone = phoneZone()) => {
  // Phones call it GMT+5:30.
  if (zone === 'Asia/Kolkata' || zone === 'Asia/Calcutta') return 'IST';
  try {
    const parts = dateFormat('en-US', { timeZone: zone, timeZoneName: 'short' }).formatToParts(
      new Date(time),
    );
    return parts.find(({ type }) => type === 'timeZoneName')?.value ?? '';
  } catch {
    return '';
  }
};

/** 2:05 PM */
export const englishClock = (hours: number, minutes: number) =>
  `${hours % 12 || 12}:${String(minutes).padStart(2, '0')} ${hours < 12 ? 'AM' : 'PM'}`;

/** 2:05 PM IST */
export const formatClockTz = (time: Time) => {
  const moment = new Date(time);
  return `${englishClock(moment.getHours(), moment.getMinutes())} ${zoneMark(moment)}`.trimEnd();
};

/** 7 Mar 2026 */
export const formatDayMonthYear = (time: Time) => {
  const moment = new Date(time);
  return `${moment.getDate()} ${ENGLISH_MONTHS[moment.getMonth()]?.slice(0, 3)} ${moment.getFullYear()}`;
};

/** 7 Mar 2026 · 2:05 PM IST */
export const formatStamp = (time: Time) => `${formatDayMonthYear(time)} · ${formatClockTz(time)}`;

/** Saturday 7 Mar 2026 */
export const formatLongDate = (time: Time) => `${weekday(time)} ${formatDayMonthYear(time)}`;

/** Sat 7 Mar 2026 · 2:05 PM IST */
export const formatScheduledStamp = (time: Time) => `${weekday(time).slice(0, 3)} ${formatStamp(time)}`;
