import { addDays, weekdayIndex } from '../../../lib/dates/calendarDates';

/** `month` counts from 0, January. */
export type Month = { year: number; month: number };

const padded = (value: number) => String(value).padStart(2, '0');

/** Whether a value is the text of a real date. */
export const isYmd = (value: unknown): value is string => {
  if (typeof value !== 'string' || !/^[1-9]\d{3}-\d{2}-\d{2}$/.test(value)) return false;
  const time = Date.parse(`${value}T00:00:00Z`);
  // Some engines read the 30th of February as a day in March.
  return !Number.isNaN(time) && new Date(time).toISOString().startsWith(value);
};

const partsOf = (date: string) => date.split('-').map(Number) as [number, number, number];

/** Midnight where the phone is, for formatting. */
export const localDate = (date: string): Date => {
  const [year, month, day] = partsOf(date);
  return new Date(year, month - 1, day);
};

export const monthOf = (date: string): Month => {
  const [year, month] = partsOf(date);
  return { year, month: month - 1 };
};

/** Counts months on, so that they can be compared. */
export const monthIndex = ({ year, month }: Month) => year * 12 + month;

export const shiftMonth = (from: Month, months: number): Month => {
  const index = monthIndex(from) + months;
  return { year: Math.floor(index / 12), month: ((index % 12) + 12) % 12 };
};

/** The month in weeks of seven, Monday first; null where a week reaches beyond the month. */
export const monthWeeks = (month: Month): (string | null)[][] => {
  const first = `${month.year}-${padded(month.month + 1)}-01`;
  const next = shiftMonth(month, 1);
  const end = `${next.year}-${padded(next.month + 1)}-01`;
  const cells: (string | null)[] = Array(weekdayIndex(first)).fill(null);
  for (let date = first; date < end; date = addDays(date, 1)) cells.push(date);
  while (cells.length % 7) cells.push(null);
  return Array.from({ length: cells.length / 7 }, (_, week) => cells.slice(week * 7, week * 7 + 7));
};
