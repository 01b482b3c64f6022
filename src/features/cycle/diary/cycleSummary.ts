import { addDays, diffDays } from '../../../lib/dates/calendarDates';
import { meanOf } from '../../../lib/meanOf';
import { type CycleDayLog, type CycleDays, type CycleDoc, isPeriodDay, USUAL_CYCLE } from './cycleDoc';

// All in days, unless the name says otherwise.
export const SAME_PERIOD_GAP_DAYS = 3;
/** How many of the latest cycles and periods count. */
export const RECENT_CYCLES = 6;
export const IRREGULAR_SPREAD_DAYS = 7;
export const DEFAULT_PERIOD_DAYS = 5;
/** Either side of a date that rests on little. */
export const ROUGH_RANGE_DAYS = 3;
const HISTORY_MARGIN_DAYS = 1;
const PERIODS_SHOWN_AHEAD = 3;
export const REMINDER_DAYS_BEFORE = 2;
export const REMINDER_HOUR = 9;
export const TODAY_LINE_DAYS = 2;
export const NO_PERIOD_DAYS = 90;
/** Half a year: so long is nobody's cycle. */
const NO_CYCLE_DAYS = 180;
/** Times what is typical for a member: hardly any cycle takes as long, and two of them always do. */
const TWO_CYCLES = 1.75;
export const CYCLE_SHORT_DAYS = 21;
export const CYCLE_LONG_DAYS = 35;
export const OUT_OF_RANGE_CYCLES = 3;
export const HEAVY_FLOW_DAYS = 5;

export type CyclePeriod = {
  start: string;
  end: string;
  heavyDays: number;
  /** No day of it has a flow: only its start is known. */
  estimated: boolean;
};

export type CycleSummary = {
  /** Oldest first. */
  periods: CyclePeriod[];
  lastStart: string | null;
  /** The day a period starts is day 1. */
  dayOfCycle: number | null;
  /** From one start to the next, oldest first. */
  cycles: number[];
  recent: number[];
  avgCycle: number | null;
  avgPeriod: number | null;
  shortest: number | null;
  longest: number | null;
  spread: number | null;
  irregular: boolean;
  /** What the prediction rests on. */
  basis: 'history' | 'oneCycle' | 'usual' | 'none';
  expectedLength: number | null;
  next: { date: string; earliest: string; latest: string } | null;
  daysUntil: number | null;
  lateDays: number;
  running: boolean;
  periodDay: number | null;
  predictedDays: string[];
  /** What is worth a word to a doctor. */
  doctor: { noPeriodDays: number | null; cycleLengths: boolean; heavyDays: number | null };
};

export const periodsOf = (days: CycleDays, today: string): CyclePeriod[] => {
  const periods: CyclePeriod[] = [];
  const dates = Object.keys(days)
    .filter((date) => date <= today && isPeriodDay(days[date]))
    .sort();
  for (const date of dates) {
    const { flow, period } = days[date]!;
    const heavyDays = flow === 'heavy' ? 1 : 0;
    const last = periods.at(-1);
    if (last && diffDays(date, last.end) <= SAME_PERIOD_GAP_DAYS) {
      last.end = date;
      last.heavyDays += heavyDays;
      last.estimated &&= period === true;
    } else {
      periods.push({ start: date, end: date, heavyDays, estimated: period === true });
    }
  }
  return periods;
};

const average = (values: number[]): number | null => (values.length ? Math.round(meanOf(values)) : null);

const isRunning = (period: CyclePeriod, usualPeriod: number, today: string) =>
  period.estimated ? diffDays(today, period.start) < usualPeriod : diffDays(today, period.end) <= 1;

/** The one in the middle. What the member gave counts as one of them: what is odd early on doesn't outvote it. */
const typicalOf = (cycles: number[], usualCycle: number | null) => {
  const sorted = [usualCycle ?? USUAL_CYCLE.start, ...cycles.slice(-RECENT_CYCLES)].sort((a, b) => a - b);
  return sorted[Math.floor((sorted.length - 1) / 2)]!;
};

/**
 * A period that was never logged leaves a cycle of twice the length: it would put the next six a week off. If the two latest are so
 * long, that is no oversight, but how long they take now.
 */
const averageCycle = (recent: number[], usualCycle: number | null) => {
  const typical = typicalOf(recent, usualCycle);
  const single = recent.filter((length) => length < TWO_CYCLES * typical);
  const areLongNow = recent.slice(-2).every((length) => !single.includes(length));
  return average(areLongNow ? recent : single);
};

const expectation = (
  recent: number[],
  usualCycle: number | null,
): Pick<CycleSummary, 'basis' | 'expectedLength'> => {
  if (recent.length > 1) return { basis: 'history', expectedLength: averageCycle(recent, usualCycle) };
  if (recent.length === 1) return { basis: 'oneCycle', expectedLength: recent[0]! };
  if (usualCycle !== null) return { basis: 'usual', expectedLength: usualCycle };
  return { basis: 'none', expectedLength: null };
};

/**
 * Months without a period are a pregnancy, or a diary that was left alone, and say nothing of the next one, unless that is how
 * long cycles take for this member.
 */
const withoutPauses = (lengths: number[], usualCycle: number | null) => {
  const cycles = lengths.filter((length) => length < NO_CYCLE_DAYS);
  const typical = typicalOf(cycles, usualCycle);
  return cycles.filter((length) => length < NO_PERIOD_DAYS || length < 2 * typical);
};

export const summarize = ({ days, setup }: CycleDoc, today: string): CycleSummary => {
  const periods = periodsOf(days, today);
  const last = periods.at(-1);
  const lengths = periods.slice(1).map(({ start }, index) => diffDays(start, periods[index]!.start));
  const cycles = withoutPauses(lengths, setup.usualCycle);
  const recent = cycles.slice(-RECENT_CYCLES);
  const shortest = recent.length ? Math.min(...recent) : null;
  const longest = recent.length ? Math.max(...recent) : null;
  const spread = shortest !== null && longest !== null ? longest - shortest : null;

  const usualPeriod = setup.usualPeriod ?? DEFAULT_PERIOD_DAYS;
  const running = !!last && isRunning(last, usualPeriod, today);
  const finished = periods.filter((period) => !period.estimated && !(running && period === last));
  const avgPeriod = average(finished.slice(-RECENT_CYCLES).map(({ start, end }) => diffDays(end, start) + 1));

  const { basis, expectedLength } = last
    ? expectation(recent, setup.usualCycle)
    : ({ basis: 'none', expectedLength: null } as const);
  const fromHistory = basis === 'history';
  const margin = fromHistory ? HISTORY_MARGIN_DAYS : ROUGH_RANGE_DAYS;
  const next =
    last && expectedLength !== null
      ? {
          date: addDays(last.start, expectedLength),
          earliest: addDays(last.start, Math.min(...recent, expectedLength - margin)),
          latest: addDays(last.start, Math.max(...recent, expectedLength + margin)),
        }
      : null;
  const untilNext = next && diffDays(next.date, today);
  const lateDays = !running && untilNext !== null && untilNext < 0 ? -untilNext : 0;

  const predictedDays: string[] = [];
  if (next && expectedLength !== null && lateDays === 0) {
    const length = avgPeriod ?? usualPeriod;
    for (let cycle = 0; cycle < (fromHistory ? PERIODS_SHOWN_AHEAD : 1); cycle += 1) {
      for (let day = 0; day < length; day += 1) {
        const date = addDays(next.date, cycle * expectedLength + day);
        if (date >= today) predictedDays.push(date);
      }
    }
  }

  const sinceLastStart = last ? diffDays(today, last.start) : 0;
  const outOfRange = lengths
    .slice(-RECENT_CYCLES)
    .filter((length) => length < CYCLE_SHORT_DAYS || length > CYCLE_LONG_DAYS);
  return {
    periods,
    lastStart: last?.start ?? null,
    dayOfCycle: last ? sinceLastStart + 1 : null,
    cycles,
    recent,
    avgCycle: averageCycle(recent, setup.usualCycle),
    avgPeriod,
    shortest,
    longest,
    spread,
    irregular: recent.length > 1 && (spread ?? 0) > IRREGULAR_SPREAD_DAYS,
    basis,
    expectedLength,
    next,
    daysUntil: untilNext !== null && untilNext >= 0 ? untilNext : null,
    lateDays,
    running,
    periodDay: running ? sinceLastStart + 1 : null,
    predictedDays,
    doctor: {
      noPeriodDays: sinceLastStart >= NO_PERIOD_DAYS ? sinceLastStart : null,
      cycleLengths: outOfRange.length >= OUT_OF_RANGE_CYCLES,
      heavyDays: last && last.heavyDays >= HEAVY_FLOW_DAYS ? last.heavyDays : null,
    },
  };
};

export const hasAverages = ({ recent, avgCycle }: CycleSummary) => recent.length > 1 && avgCycle !== null;

/** Whether today's symptoms speak for a lighter workout. */
export const trainingNote = (log: CycleDayLog | null | undefined): 'cramps' | 'general' | null => {
  if (!log?.symptoms?.length) return null;
  return log.symptoms.includes('cramps') ? 'cramps' : 'general';
};

export type CycleTodayLineInfo = { kind: 'running'; day: number } | { kind: 'due'; days: number };

export const todayLine = ({ prefs }: CycleDoc, summary: CycleSummary): CycleTodayLineInfo | null => {
  if (prefs.hidden || !prefs.todayLine) return null;
  if (summary.periodDay !== null) return { kind: 'running', day: summary.periodDay };
  const days = summary.daysUntil;
  return days !== null && days <= TODAY_LINE_DAYS ? { kind: 'due', days } : null;
};

/** When the phone should remind the member; null when it shouldn't, or the moment has passed. */
export const reminderTime = ({ prefs }: CycleDoc, summary: CycleSummary, now: Date): Date | null => {
  if (!prefs.reminder || prefs.hidden || !summary.next || summary.lateDays > 0) return null;
  const time = new Date(`${addDays(summary.next.date, -REMINDER_DAYS_BEFORE)}T00:00:00`);
  time.setHours(REMINDER_HOUR);
  return time > now ? time : null;
};
