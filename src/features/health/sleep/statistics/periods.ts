import type { RecoveryTrendItem } from '../../../../api/health/recovery';
import { diffDays } from '../../../../lib/dates/calendarDates';
import { meanOf } from '../../../../lib/meanOf';

/** Takes one figure of a day; days without it don't count. */
export type Picker = (item: RecoveryTrendItem) => number | null | undefined;

export type PeriodStat = {
  avg: number;
  /** How many days had a value. */
  n: number;
  prevAvg: number | null;
  /** Against as many days before; null where there is nothing to hold it against. */
  changePct: number | null;
};

export type SeriesPoint = { date: string; value: number };

/** The days up to an end date, that day included; `offset` days earlier for the period before. */
export const inPeriod = (items: RecoveryTrendItem[], days: number, endDate: string, offset = 0) =>
  items.filter(({ date }) => {
    const ago = diffDays(endDate, date);
    return ago >= offset && ago < offset + days;
  });

export const series = (
  items: RecoveryTrendItem[],
  pick: Picker,
  days: number,
  endDate: string,
): SeriesPoint[] =>
  inPeriod(items, days, endDate).flatMap((item) => {
    const value = pick(item);
    return value == null ? [] : [{ date: item.date, value }];
  });

export const periodStat = (
  items: RecoveryTrendItem[],
  pick: Picker,
  days: number,
  endDate: string,
): PeriodStat | null => {
  const valuesOf = (offset: number) =>
    inPeriod(items, days, endDate, offset)
      .map(pick)
      .filter((value) => value != null);
  const values = valuesOf(0);
  if (!values.length) return null;
  const before = valuesOf(days);
  const avg = meanOf(values);
  const prevAvg = before.length ? meanOf(before) : null;
  const changePct = prevAvg ? Math.round(((avg - prevAvg) / prevAvg) * 100) : null;
  return { avg, n: values.length, prevAvg, changePct };
};
