import type { Readiness } from '../../src/api/health/recovery';
import { addDays } from '../../src/lib/dates/calendarDates';
import type { Db } from '../store/database';
import type { DaySource } from '../store/healthDays';
import { mayUseHealth } from './healthConsent';
import { type DayReadings, readinessOf } from './readiness';
import { byDate, latestWith } from './sources';

/** What is usual for a member changes with the season and with their training. */
const COMPARED_DAYS = 28;
const DAY_MINUTES = 24 * 60;

type TypedNight = Pick<DaySource, 'sleepHours' | 'sleepStart' | 'sleepEnd'>;
type Night = TypedNight & { sleepInBedMin?: number | null };

const minutesInBed = ({ sleepStart, sleepEnd, sleepInBedMin = null }: Omit<Night, 'sleepHours'>) => {
  if (sleepInBedMin !== null || !sleepStart || !sleepEnd) return sleepInBedMin;
  const minutes = Math.round((Date.parse(sleepEnd) - Date.parse(sleepStart)) / 60_000);
  return minutes > 0 && minutes <= DAY_MINUTES ? minutes : null;
};

/** Who typed only when they went to bed and got up slept in between. */
export const withHoursSlept = <Source extends Night>(source: Source) => {
  const sleepInBedMin = minutesInBed(source);
  const hoursInBed = sleepInBedMin === null ? null : Math.round((sleepInBedMin / 60) * 100) / 100;
  return { ...source, sleepHours: source.sleepHours ?? hoursInBed, sleepInBedMin };
};

/**
 * What a later entry takes back. Nobody sleeps longer than they lie in bed: of hours and times that can't both be true,
 * those hold that were typed last.
 */
export const correctedBy = (
  later: Partial<TypedNight>,
  known: TypedNight,
): { [Name in keyof TypedNight]?: null } => {
  const { sleepHours, ...times } = { ...known, ...later };
  const inBed = minutesInBed(times);
  if (sleepHours === null || inBed === null || sleepHours * 60 <= inBed + 1) return {};
  if (later.sleepHours == null) return { sleepHours: null };
  return later.sleepStart && later.sleepEnd ? {} : { sleepStart: null, sleepEnd: null };
};

/** The night that counts, with its source. It comes whole from one: typed hours don't get the stages of a watch. */
export const latestNight = (sources: DaySource[]) => {
  for (const source of sources) {
    const { sleepHours, ...night } = withHoursSlept(source);
    if (sleepHours !== null) return { ...night, sleepHours };
  }
  return undefined;
};

/** One record out of all that is known about a day of a member. */
const mergeDay = (date: string, sources: DaySource[]) => {
  const night = latestNight(sources);
  const restingHeartRate = latestWith(sources, 'restingHeartRate');
  const hrv = latestWith(sources, 'hrvMs');
  const counted = [night, hrv, restingHeartRate];
  const device = counted.find((source) => source && source.deviceName !== null);
  const typed = sources.filter(({ deviceName }) => deviceName === null);
  const latest = typed.toSorted((one, other) => other.at.localeCompare(one.at))[0];
  return {
    date,
    sleepHours: night?.sleepHours ?? null,
    sleepStart: night?.sleepStart ?? null,
    sleepEnd: night?.sleepEnd ?? null,
    sleepInBedMin: night?.sleepInBedMin ?? null,
    sleepAwakeMin: night?.sleepAwakeMin ?? null,
    sleepLightMin: night?.sleepLightMin ?? null,
    sleepDeepMin: night?.sleepDeepMin ?? null,
    sleepRemMin: night?.sleepRemMin ?? null,
    restingHeartRate: restingHeartRate?.restingHeartRate ?? null,
    hrvMs: hrv?.hrvMs ?? null,
    soreness: latestWith(sources, 'soreness')?.soreness ?? null,
    energyLevel: latestWith(sources, 'energyLevel')?.energyLevel ?? null,
    stressScore: latestWith(sources, 'stressScore')?.stressScore ?? null,
    source: sourceOf(device ?? latest),
  };
};

const sourceOf = (source: DaySource | undefined): Readiness['source'] =>
  source
    ? { kind: source.deviceName === null ? 'manual' : 'device', name: source.deviceName, at: source.at }
    : null;

/** Of a day without data. */
export const UNKNOWN_READINESS: Omit<Readiness, 'source'> = { score: null, band: null };

/**
 * The days up to a date of which anything is known, oldest first, each with its readiness, held against the days
 * before it. All that tells a member how they are doing starts from here, so that no two pages disagree.
 */
export const healthDays = (db: Db, memberId: string, lastDate: string, count: number) => {
  const isUsed = mayUseHealth(db, memberId);
  const firstDate = addDays(lastDate, 1 - count);
  const sources = db.daySources(memberId, addDays(firstDate, -COMPARED_DAYS), lastDate);
  const days = [...byDate(sources)].map(([date, ofDay]) => mergeDay(date, ofDay)).reverse();
  return days
    .filter(({ date }) => date >= firstDate)
    .map((day) => {
      if (!isUsed) return { ...day, readiness: UNKNOWN_READINESS };
      const since = addDays(day.date, -COMPARED_DAYS);
      const earlier: DayReadings[] = days.filter(({ date }) => date >= since && date < day.date);
      return { ...day, readiness: readinessOf(day, earlier) };
    });
};

export type HealthDay = ReturnType<typeof healthDays>[number];
