import { localDateString } from '../../../../lib/dates/localDate';
import type {
  Beat,
  HealthConnectRecordType,
  HealthReading,
  HealthReadings,
  HealthTotal,
  TimeRange,
} from '../../../../platform/healthConnect';
import { askPhone, ready } from '../access';
import type { SyncDay } from './syncDays';

const MOST_PAGES = 20;
/** Takes in the night that began before the first day, and the heart rate during it. */
const LEAD_MS = 18 * 3_600_000;

export type Exercise = HealthReadings['ExerciseSession'] & { distanceM?: number; activeCalories?: number };

/** What the phone holds of some days; a kind that may not be read is absent. Totals are by date. */
export type HealthConnectDays = {
  steps?: Map<string, number>;
  activeCalories?: Map<string, number>;
  distance?: Map<string, number>;
  restingHr?: Beat[];
  heartRate?: Beat[];
  hrv?: HealthReadings['HeartRateVariabilityRmssd'][];
  sleep?: HealthReadings['SleepSession'][];
  spo2?: HealthReadings['OxygenSaturation'][];
  weight?: HealthReadings['Weight'][];
  bloodPressure?: HealthReadings['BloodPressure'][];
  vo2max?: HealthReadings['Vo2Max'][];
  bodyFat?: HealthReadings['BodyFat'][];
  respiratoryRate?: HealthReadings['RespiratoryRate'][];
  exercise?: Exercise[];
};

/**
 * In order of time, but asked for from the newest backwards: a watch that writes every minute fills all pages in
 * two weeks, and it is today that must not be missing.
 */
const readPages = async <Type extends HealthReading>(type: Type, range: TimeRange) => {
  const newestFirst: HealthReadings[Type][] = [];
  let pageToken: string | undefined;
  for (let page = 0; page < MOST_PAGES; page += 1) {
    const { readings, nextPage } = await askPhone((phone) => phone.readPage(type, range, pageToken));
    for (const reading of readings) newestFirst.push(reading);
    pageToken = nextPage;
    if (!pageToken) break;
  }
  return { readings: newestFirst.reverse(), isCut: Boolean(pageToken) };
};

const readHeartRate = async (range: TimeRange) => {
  const { readings, isCut } = await readPages('HeartRate', range);
  const beats = readings.flatMap(({ samples }) => samples);
  if (!isCut || !beats[0]) return beats;
  // Of the day in which the pages ended, the later hours would pass for the whole.
  const cutDay = localDateString(beats[0].time);
  const nextDay = beats.findIndex(({ time }) => localDateString(time) !== cutDay);
  return nextDay > 0 ? beats.slice(nextDay) : beats;
};

const dailyTotals = async (type: HealthTotal, days: SyncDay[]) => {
  const totals = new Map<string, number>();
  for (const day of days) {
    const total = await askPhone((phone) => phone.total(type, day));
    if (total !== null) totals.set(day.date, total);
  }
  return totals;
};

/** Asks one question after the other, which keeps the load on the phone low. */
export const readHealthConnectDays = async (
  days: SyncDay[],
  granted: readonly HealthConnectRecordType[],
): Promise<HealthConnectDays> => {
  await ready();
  const whole = { start: days[0]!.start, end: days.at(-1)!.end };
  const withLead = { start: new Date(Date.parse(whole.start) - LEAD_MS).toISOString(), end: whole.end };

  const ifGranted = async <Answer>(type: HealthConnectRecordType, read: () => Promise<Answer>) =>
    granted.includes(type) ? read() : undefined;
  const totals = (type: HealthTotal) => ifGranted(type, () => dailyTotals(type, days));
  const records = <Type extends HealthReading>(type: Type, range = whole) =>
    ifGranted(type, async () => (await readPages(type, range)).readings);
  const totalDuring = async (type: HealthTotal, range: TimeRange) => {
    if (!granted.includes(type)) return undefined;
    try {
      return (await askPhone((phone) => phone.total(type, range))) ?? undefined;
    } catch {
      return undefined; // the workout itself is known all the same
    }
  };

  const read: HealthConnectDays = {
    steps: await totals('Steps'),
    activeCalories: await totals('ActiveCaloriesBurned'),
    restingHr: await records('RestingHeartRate'),
    heartRate: await ifGranted('HeartRate', () => readHeartRate(withLead)),
    hrv: await records('HeartRateVariabilityRmssd'),
    sleep: await records('SleepSession', withLead),
    spo2: await records('OxygenSaturation'),
    weight: await records('Weight'),
    bloodPressure: await records('BloodPressure'),
    vo2max: await records('Vo2Max'),
    distance: await totals('Distance'),
    bodyFat: await records('BodyFat'),
    respiratoryRate: await records('RespiratoryRate', withLead),
  };
  const sessions = await records('ExerciseSession');
  if (!sessions) return read;
  const exercise: Exercise[] = [];
  for (const session of sessions) {
    const range = { start: session.startTime, end: session.endTime };
    const distanceM = await totalDuring('Distance', range);
    const activeCalories = await totalDuring('ActiveCaloriesBurned', range);
    exercise.push({ ...session, distanceM, activeCalories });
  }
  return { ...read, exercise };
};
