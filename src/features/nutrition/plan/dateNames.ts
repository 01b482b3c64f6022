import { dateInWords } from '../../../lib/dates/dateInWords';

export const shortWeekday = (date: string) => dateInWords(date, { weekday: 'short' });
export const longWeekday = (date: string) => dateInWords(date, { weekday: 'long' });
/** Stays on one line. */
export const dayAndMonth = (date: string) =>
  dateInWords(date, { month: 'short', day: 'numeric' }).replaceAll(' ', '\u00a0');
export const wholeDate = (date: string) =>
  dateInWords(date, { weekday: 'long', month: 'long', day: 'numeric' });
