import { translate } from '../../../i18n/translate';
import { addDays } from '../../../lib/dates/calendarDates';
import { endDateFromDays, MAX_DAYS } from './reminderDates';

/** How a schedule ends: not at all, on a date, or after a number of days. */
export type EndMode = 'none' | 'date' | 'days';

/** What the form that holds the dates is told at each change; with an error they may not be saved. */
export type DateRange = { startDate: string; endDate: string | null; error: string | null };

export const FIRST_DAYS = 7;

export const daysError = () => translate('ui.components.reminderDateRange.daysError', { max: MAX_DAYS });
export const orderError = () => translate('ui.components.reminderDateRange.orderError');

/** Null for anything but a count that a schedule can have. */
export const countOf = (text: string): number | null => {
  const count = /^\d+$/.test(text) ? Number(text) : 0;
  return count >= 1 && count <= MAX_DAYS ? count : null;
};

const range = (startDate: string, endDate: string | null, error: string | null = null): DateRange => ({
  startDate,
  endDate,
  error,
});

export const withDays = (startDate: string, days: string): DateRange => {
  const count = countOf(days);
  return count ? range(startDate, endDateFromDays(startDate, count)) : range(startDate, null, daysError());
};

export const withEnd = (startDate: string, endDate: string): DateRange =>
  range(startDate, endDate, endDate < startDate ? orderError() : null);

/** An end that would be passed goes along. */
export const withStart = (
  startDate: string,
  { mode, days, endDate }: { mode: EndMode; days: string; endDate: string | null },
): DateRange => {
  if (mode === 'none') return range(startDate, null);
  if (mode === 'days') return withDays(startDate, days);
  return range(startDate, endDate && endDate >= startDate ? endDate : startDate);
};

/** `days` is a valid count. */
export const withMode = (
  mode: EndMode,
  { startDate, endDate, days }: { startDate: string; endDate: string | null; days: string },
): DateRange => {
  if (mode === 'none') return range(startDate, null);
  if (mode === 'days') return withDays(startDate, days);
  return range(startDate, endDate && endDate >= startDate ? endDate : addDays(startDate, FIRST_DAYS - 1));
};
