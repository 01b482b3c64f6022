import { addDays } from '../../../src/lib/dates/calendarDates';
import { ENGLISH_MONTHS } from '../../../src/lib/dates/englishNames';
import { daysIn, monthOf } from '../../../src/lib/dates/months';
import { groupBy } from '../../../src/lib/groupBy';
import { meanOf } from '../../../src/lib/meanOf';
import type { JourneyEvent } from './journeyEvent';
import type { Reading } from './readHealth';

const NIGHTS_IN_A_ROW = 7;
const ENOUGH_HOURS = 7;
/** Fewer say nothing about a month. */
const FEWEST_DAYS = 10;

const sourceOf = (readings: readonly Reading[]) => {
  const names = [...new Set(readings.map(({ deviceName }) => deviceName ?? 'Typed in'))];
  return names.length === 1 ? names[0]! : 'Several sources';
};

/** Once for each time that a member sleeps enough for a week on end. */
export const sleepStreaks = (nights: readonly Reading[], noonOf: (date: string) => string) => {
  let run: Reading[] = [];
  return nights.flatMap((night): JourneyEvent[] => {
    const { date, value } = night;
    if (run.at(-1)?.date !== addDays(date, -1)) run = [];
    run = value >= ENOUGH_HOURS ? [...run.slice(-NIGHTS_IN_A_ROW), night] : [];
    if (run.length !== NIGHTS_IN_A_ROW) return [];
    return [
      {
        id: `sleep:${date}`,
        category: 'recovery',
        type: 'recovery',
        title: `${NIGHTS_IN_A_ROW} good nights in a row`,
        detail: `You slept ${ENOUGH_HOURS} hours or more every night for a week.`,
        occurredAt: noonOf(date),
        evidence: 'estimated',
        source: sourceOf(run),
        date,
        series: 'sleep',
      },
    ];
  });
};

/** The months with a lower resting heart rate than any before; one that still runs may yet change. */
export const calmestMonths = (
  readings: readonly Reading[],
  today: string,
  noonOf: (date: string) => string,
) => {
  let lowest: number | undefined;
  return [...groupBy(readings, ({ date }) => monthOf(date))].flatMap(([month, ofMonth]): JourneyEvent[] => {
    if (month >= monthOf(today) || ofMonth.length < FEWEST_DAYS) return [];
    const mean = Math.round(meanOf(ofMonth.map(({ value }) => value)));
    const before = lowest;
    if (before !== undefined && mean >= before) return [];
    lowest = mean;
    if (before === undefined) return [];
    const date = `${month}-${daysIn(month)}`;
    const name = ENGLISH_MONTHS[Number(month.slice(5)) - 1];
    return [
      {
        id: `heart:${month}`,
        category: 'health',
        type: 'health',
        title: `Resting heart rate: ${mean} bpm`,
        detail: `Your average in ${name}, and the lowest of all months so far. Before, it was ${before} bpm.`,
        occurredAt: noonOf(date),
        evidence: 'estimated',
        source: sourceOf(ofMonth),
        date,
        series: 'heart',
      },
    ];
  });
};
