import { type TextKey, translate } from '../../../../i18n/translate';
import { weekdayIndex } from '../../../../lib/dates/calendarDates';
import { SHORT_ENGLISH_MONTHS } from '../../../../lib/dates/englishNames';
import { daysIn } from '../../../../lib/dates/months';
import { WEEKDAY_KEYS, type Weekday } from '../../../../lib/dates/weekdays';
import type { HistoryItem } from './historyItems';

const monthIndex = (month: string) => Number(month.slice(5)) - 1;

export const yearOf = (month: string) => Number(month.slice(0, 4));

export const monthName = (month: string): string => {
  const name = SHORT_ENGLISH_MONTHS[monthIndex(month)]!;
  return translate(`ui.train.workoutHistory.month${name}` satisfies TextKey);
};

export const shortMonthName = (month: string): string => {
  const name = SHORT_ENGLISH_MONTHS[monthIndex(month)]!;
  return translate(`ui.train.workoutHistory.monthShort${name}` satisfies TextKey);
};

export const dateIn = (month: string, day: number) => `${month}-${String(day).padStart(2, '0')}`;
export const dayOf = (date: string) => Number(date.slice(8));

export type MonthStats = {
  workouts: number;
  volumeKg: number;
  /** Percent of the training days so far; null without any. */
  consistency: number | null;
  activeDays: ReadonlySet<number>;
  hasStrength: boolean;
};

/** Nobody has missed the days before they joined. */
const trainingDaysSoFar = (
  month: string,
  trainingDays: readonly Weekday[],
  today: string,
  joined: string,
) => {
  const last = today.startsWith(month) ? dayOf(today) : daysIn(month);
  return Array.from({ length: last }, (_, day) => dateIn(month, day + 1)).filter(
    (date) => date >= joined && trainingDays.includes(WEEKDAY_KEYS[weekdayIndex(date)]!),
  ).length;
};

export const monthStats = (
  items: readonly HistoryItem[],
  month: string,
  trainingDays: readonly Weekday[],
  today: string,
  /** The date on which the member did. */
  joined = '',
): MonthStats => {
  const done = items.filter(({ completed, date }) => completed && date.startsWith(month));
  const planned = trainingDaysSoFar(month, trainingDays, today, joined);
  return {
    workouts: done.length,
    volumeKg: done.reduce((sum, { entry }) => sum + (entry?.totalVolumeKg ?? 0), 0),
    consistency: planned === 0 ? null : Math.min(100, Math.round((done.length * 100) / planned)),
    activeDays: new Set(done.map(({ date }) => dayOf(date))),
    hasStrength: done.some(({ entry }) => entry !== undefined),
  };
};

const LOW_CONSISTENCY = 70;

export const isLow = (consistency: number | null): consistency is number =>
  consistency !== null && consistency < LOW_CONSISTENCY;
