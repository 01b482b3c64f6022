import { ENGLISH_MONTHS, ENGLISH_WEEKDAYS } from '../../src/lib/dates/englishNames';
import { WEEKDAY_KEYS, type Weekday } from '../../src/lib/dates/weekdays';

/** A calendar date in the server's own sentences: "3 March 2026". */
export const englishDate = (date: string) =>
  `${Number(date.slice(8))} ${ENGLISH_MONTHS[Number(date.slice(5, 7)) - 1]} ${date.slice(0, 4)}`;

export const englishWeekday = (day: Weekday) => ENGLISH_WEEKDAYS[(WEEKDAY_KEYS.indexOf(day) + 1) % 7]!;
