import type { DeviceSyncSample } from '../../../../api/health/deviceSync';
import {
  DEVICE_RANGES,
  DIASTOLIC_RANGE,
  SYSTOLIC_RANGE,
  VO2MAX_RANGE,
} from '../../../../lib/health/readingRanges';
import type { HealthConnectDays } from '../reading/readHealthConnectDays';
import { beatsDuring, beatsOn, pause, timedBeats } from './beats';
import { latestByDay, meanByDay } from './byDay';
import { estimateRestingHr, heartSummary } from './heartRate';
import { type SleepNight, sleepNightsByWakeDay } from './sleepNights';
import { decimal, whole } from './values';
import { workoutsByStartDay } from './workouts';

/** In minutes. */
const A_DAY = { min: 0, max: 1440 };

/** Longer sleep by day is that of somebody who works at night. */
const LONGEST_NAP_MIN = 180;

/** Whoever takes the watch off at night may nap with it, and would read that they had slept for an hour. */
const isOnlyNap = (date: string, { firstStart, inBedMin }: SleepNight) =>
  inBedMin < LONGEST_NAP_MIN && new Date(firstStart) >= new Date(`${date}T09:00:00`);

const sleepFields = (date: string, night: SleepNight | undefined): Partial<DeviceSyncSample> => {
  if (!night || night.inBedMin > A_DAY.max || isOnlyNap(date, night)) return {};
  const minutes = (value: number | undefined) => whole(value, A_DAY);
  return {
    sleepHours: decimal(night.asleepHours, 2, DEVICE_RANGES.sleepHours),
    sleepStart: night.start,
    sleepEnd: night.end,
    sleepInBedMin: minutes(night.inBedMin),
    sleepAwakeMin: minutes(night.awakeMin),
    sleepLightMin: minutes(night.lightMin),
    sleepDeepMin: minutes(night.deepMin),
    sleepRemMin: minutes(night.remMin),
  };
};

const bloodPressure = (
  reading: { systolic: number; diastolic: number } | undefined,
): Partial<DeviceSyncSample> => {
  const systolicBp = whole(reading?.systolic, SYSTOLIC_RANGE);
  const diastolicBp = whole(reading?.diastolic, DIASTOLIC_RANGE);
  return systolicBp && diastolicBp && systolicBp > diastolicBp ? { systolicBp, diastolicBp } : {};
};

const withValues = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Fields;

const finite = <Field extends string, Reading extends Record<Field, number>>(
  readings: Reading[] | undefined,
  field: Field,
) => readings?.filter((reading) => Number.isFinite(reading[field]));

/** One sample for each date that has anything to tell. */
export const buildSyncSamples = async (
  dates: readonly string[],
  days: HealthConnectDays,
): Promise<DeviceSyncSample[]> => {
  const beats = await timedBeats(days.heartRate ?? []);
  const nights = sleepNightsByWakeDay(days.sleep ?? []);
  const workouts = workoutsByStartDay(days.exercise ?? [], beats);
  const restingHr = meanByDay(days.restingHr, ({ bpm }) => bpm);
  const hrv = meanByDay(days.hrv, ({ ms }) => ms);
  const spo2 = meanByDay(days.spo2, ({ percent }) => percent);
  const respiratoryRate = meanByDay(days.respiratoryRate, ({ rate }) => rate);
  const weight = latestByDay(finite(days.weight, 'kg'));
  const vo2max = latestByDay(finite(days.vo2max, 'value'));
  const bodyFat = latestByDay(finite(days.bodyFat, 'percent'));
  const pressures = latestByDay(days.bloodPressure);

  const sampleOf = (date: string): DeviceSyncSample => {
    const night = nights.get(date);
    const beatsOfDay = beatsOn(beats, date);
    const estimate = () =>
      estimateRestingHr(
        beatsOfDay,
        night ? beatsDuring(beats, Date.parse(night.start), Date.parse(night.end)) : [],
      );
    return {
      date,
      ...withValues({
        steps: whole(days.steps?.get(date), DEVICE_RANGES.steps),
        activeCalories: whole(days.activeCalories?.get(date), DEVICE_RANGES.activeCalories),
        restingHr: whole(restingHr.get(date) ?? estimate(), DEVICE_RANGES.restingHr),
        hrvMs: whole(hrv.get(date), DEVICE_RANGES.hrvMs),
        ...sleepFields(date, night),
        spo2: whole(spo2.get(date), DEVICE_RANGES.spo2),
        weightKg: decimal(weight.get(date)?.kg, 1, { min: 0.1, max: 500 }),
        ...bloodPressure(pressures.get(date)),
        vo2max: decimal(vo2max.get(date)?.value, 1, VO2MAX_RANGE),
        bodyFatPercent: decimal(bodyFat.get(date)?.percent, 1, { min: 1, max: 70 }),
        respiratoryRate: decimal(respiratoryRate.get(date), 1, { min: 4, max: 60 }),
        distanceM: whole(days.distance?.get(date), { min: 0, max: 500_000 }),
        ...heartSummary(beatsOfDay),
        ...workouts.get(date),
      }),
    };
  };
  const samples: DeviceSyncSample[] = [];
  for (const date of [...new Set(dates)].sort()) {
    await pause();
    samples.push(sampleOf(date));
  }
  return samples.filter((sample) => Object.keys(sample).length > 1);
};
