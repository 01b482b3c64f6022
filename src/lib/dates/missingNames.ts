import { translate } from '../../i18n/translate';
import { capitalized } from '../capitalized';
import { ENGLISH_MONTHS } from './englishNames';
import { WEEKDAY_KEYS, weekdayLongKey, weekdayOf, weekdayShortKey } from './weekdays';

/** Chromium has no names for Punjabi and writes "M12 26, Sat". */
export const lacksNames = (parts: Intl.DateTimeFormatPart[]) =>
  parts.some(
    ({ type, value }) =>
      (type === 'month' && /^M\d/.test(value)) || (type === 'weekday' && /^[A-Z]/.test(value)),
  );

/** The parts of a moment with the catalogue's names of its month and weekday. */
export const withNames = (
  parts: Intl.DateTimeFormatPart[],
  moment: Date,
  { month, weekday }: Intl.DateTimeFormatOptions,
) => {
  const monthName = (value: string) => {
    const name = value.startsWith('M') && ENGLISH_MONTHS[Number(value.slice(1)) - 1];
    if (!name) return value;
    return translate(
      month === 'long'
        ? `ui.timeline.timelineMonth.month${name}`
        : `ui.timeline.timelineMonth.monthShort${name}`,
    );
  };
  const weekdayName = (value: string) => {
    // "Sat" is right also for a date that was asked for in another time zone than the phone's.
    const day = WEEKDAY_KEYS.find((key) => value.toLowerCase().startsWith(key)) ?? weekdayOf(moment);
    if (weekday === 'narrow') return translate(`ui.today.schedule.day${capitalized(day)}`);
    return translate(
      (weekday === 'long' ? weekdayLongKey(day) : weekdayShortKey(day)) ??
        `ui.today.schedule.day${capitalized(day)}`,
    );
  };
  return parts.map((part) => {
    if (part.type === 'month') return { ...part, value: monthName(part.value) };
    return part.type === 'weekday' ? { ...part, value: weekdayName(part.value) } : part;
  });
};
