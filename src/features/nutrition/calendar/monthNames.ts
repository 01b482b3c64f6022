import { ENGLISH_MONTHS } from '../../../lib/dates/englishNames';

/** Of a date or a month, YYYY-MM. */
export const monthNameKey = (date: string) =>
  `ui.fuel.nutritionCalendar.month${ENGLISH_MONTHS[Number(date.slice(5, 7)) - 1]!}` as const;
