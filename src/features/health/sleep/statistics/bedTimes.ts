import type { RecoveryTrendItem } from '../../../../api/health/recovery';
import { translate } from '../../../../i18n/translate';
import { formatTimeOfDay } from '../../../../lib/dates/clockTimes';
import { besideFirst } from '../../../../lib/health/besideFirst';
import { meanOf } from '../../../../lib/meanOf';
import { clock } from '../../../../platform/clock';
import { TREND_DAYS } from '../loadedDays';
import { inPeriod } from './periods';

export type SleepConsistency = {
  nights: number;
  bedtimeSpreadMin: number;
  wakeSpreadMin: number;
  /** Minutes after noon. */
  avgBedMin: number;
  /** Minutes after midnight. */
  avgWakeMin: number;
  label: string;
};

export const CONSISTENCY_MIN_NIGHTS = 3;
const CONSISTENCY_MAX_NIGHTS = 7;
const DAY = 24 * 60;
export const NOON = 12 * 60;

export const wakeMinutes = (iso: string) => {
  const moment = new Date(iso);
  return moment.getHours() * 60 + moment.getMinutes();
};

/** Counted from noon: bedtimes before and after midnight lie on one scale, without a break. */
export const bedMinutes = (iso: string) => (wakeMinutes(iso) - NOON + DAY) % DAY;

export const withBedTimes = <Item extends RecoveryTrendItem>(items: Item[]) =>
  items.filter((item): item is Item & { sleepStart: string; sleepEnd: string } =>
    Boolean(item.sleepStart && item.sleepEnd),
  );

const spreadOf = (values: number[]) => {
  const mean = meanOf(values);
  return Math.round(Math.sqrt(meanOf(values.map((value) => (value - mean) ** 2))));
};

const labelOf = (spread: number) => {
  if (spread <= 30) return translate('ui.lib.sleepStats.veryConsistent');
  return spread <= 60
    ? translate('ui.lib.sleepStats.fairlyConsistent')
    : translate('ui.lib.sleepStats.irregular');
};

/**
 * How much the times of the latest nights move; null while there are too few to say. Every page goes by the last two weeks.
 * Where these hold too few nights, a page that shows more `days` goes by all of them: else it would ask for nights that it draws.
 */
export const consistency = (
  items: RecoveryTrendItem[],
  today: string,
  days = TREND_DAYS,
): SleepConsistency | null => {
  const latestOf = (count: number) =>
    withBedTimes(inPeriod(items, count, today)).slice(-CONSISTENCY_MAX_NIGHTS);
  const lately = latestOf(TREND_DAYS);
  const nights = lately.length < CONSISTENCY_MIN_NIGHTS ? latestOf(days) : lately;
  if (nights.length < CONSISTENCY_MIN_NIGHTS) return null;
  // Who works at night, or has flown far, goes to bed around noon or wakes around midnight.
  const bed = besideFirst(nights.map(({ sleepStart }) => bedMinutes(sleepStart)));
  const wake = besideFirst(nights.map(({ sleepEnd }) => wakeMinutes(sleepEnd)));
  const [bedtimeSpreadMin, wakeSpreadMin] = [spreadOf(bed), spreadOf(wake)];
  return {
    nights: nights.length,
    bedtimeSpreadMin,
    wakeSpreadMin,
    avgBedMin: Math.round(meanOf(bed)),
    avgWakeMin: Math.round(meanOf(wake)),
    label: labelOf(Math.max(bedtimeSpreadMin, wakeSpreadMin)),
  };
};

/** Minutes after midnight as the phone writes clock times; they may lie outside the day. */
export const clockText = (minutes: number) =>
  // No clock was changed anywhere on that day.
  formatTimeOfDay(new Date(2000, 0, 5, 0, ((Math.round(minutes) % DAY) + DAY) % DAY));

export const bedtimeText = (sleepStart: string) => clockText(bedMinutes(sleepStart) + NOON);
export const wakeTimeText = (sleepEnd: string) => clockText(wakeMinutes(sleepEnd));

/** The night that ended today, from two times written as HH:MM. */
export const bedWakeTimes = (bedTime: string, wakeTime: string, now = clock.now()) => {
  const todayAt = (time: string) => {
    const [hours = 0, minutes = 0] = time.split(':').map(Number);
    return new Date(now.getFullYear(), now.getMonth(), now.getDate(), hours, minutes);
  };
  const [bed, wake] = [todayAt(bedTime), todayAt(wakeTime)];
  if (bed >= wake) bed.setDate(bed.getDate() - 1);
  return { sleepStart: bed.toISOString(), sleepEnd: wake.toISOString() };
};
