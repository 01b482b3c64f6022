import { ENGLISH_MONTHS, ENGLISH_WEEKDAYS } from '../../../lib/dates/englishNames';
import { isThisYear } from '../../../lib/dates/yearUnlessThis';
import { roundToTenths } from '../../../lib/roundToTenths';

/** ↓1.3, or a dash where nothing has changed; null without a change to tell of. */
export const changeArrow = (change: number | null, decimals = 1): string | null => {
  if (change === null) return null;
  const rounded = roundToTenths(change);
  if (rounded === 0) return '—';
  return `${rounded < 0 ? '↓' : '↑'}${Math.abs(rounded).toFixed(decimals)}`;
};

/** +1.5 */
export const signed = (change: number) =>
  `${change > 0 ? '+' : change < 0 ? '-' : ''}${Math.abs(change).toFixed(1)}`;

/** 82 or 82.5 */
export const trimLen = (length: number) => String(roundToTenths(length));

/** "dm" is 5 Mar, "day" Tue 5 Mar, "dayComma" Tue, 5 Mar: short enough for a chip, so in English everywhere. */
type MeasureDateStyle = 'dm' | 'day' | 'dayComma';

/** The day of a moment where the phone is. */
export const measureDate = (time: string | Date, style: MeasureDateStyle) => {
  const moment = new Date(time);
  const dayAndMonth = `${moment.getDate()} ${ENGLISH_MONTHS[moment.getMonth()]?.slice(0, 3)}`;
  if (style === 'dm') return dayAndMonth;
  const weekday = ENGLISH_WEEKDAYS[moment.getDay()]?.slice(0, 3);
  return `${weekday}${style === 'dayComma' ? ',' : ''} ${dayAndMonth}`;
};

/** Where there is room for the year, which one can't guess of another one. */
export const measureDateInYear = (time: string | Date, style: MeasureDateStyle) =>
  [measureDate(time, style), !isThisYear(time) && new Date(time).getFullYear()].filter(Boolean).join(' ');
