import type { TextKey } from '../../../i18n/translate';

const MONTHS: readonly TextKey[] = [
  'ui.fuel.nutritionCalendar.monthJanuary',
  'ui.fuel.nutritionCalendar.monthFebruary',
  'ui.fuel.nutritionCalendar.monthMarch',
  'ui.fuel.nutritionCalendar.monthApril',
  'ui.fuel.nutritionCalendar.monthMay',
  'ui.fuel.nutritionCalendar.monthJune',
  'ui.fuel.nutritionCalendar.monthJuly',
  'ui.fuel.nutritionCalendar.monthAugust',
  'ui.fuel.nutritionCalendar.monthSeptember',
  'ui.fuel.nutritionCalendar.monthOctober',
  'ui.fuel.nutritionCalendar.monthNovember',
  'ui.fuel.nutritionCalendar.monthDecember',
];

/** Of a date or a month, YYYY-MM. */
export const monthNameKey = (date: string) => MONTHS[Number(date.slice(5, 7)) - 1]!;
