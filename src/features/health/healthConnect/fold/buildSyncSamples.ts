import type { DeviceSyncSample } from '../../../../api/health/deviceSync';
import type { HealthConnectDays } from '../reading/readHealthConnectDays';
import { beatsDuring, beatsOn, pause, timedBeats } from './beats';
import { latestByDay, meanByDay } from './byDay';
import { estimateRestingHr, heartSummary } from './heartRate';
import { type SleepNight, sleepNightsByWakeDay } from './sleepNights';
import { decimal, whole } from './values';
import { workoutsByStartDay } from './workouts';

const DAY_IN_MINUTES = 1440;

const sleepFields = (night: SleepNight | undefined): Partial<DeviceSyncSample> => {
  if (!night || night.inBedMin > DAY_IN_MINUTES) return {};
  const minutes = (value: number | undefined) => whole(value, 0, DAY_IN_MINUTES);
  return {
    sleepHours: decimal(night.asleepHours, 2, 0, 24),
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
  const systolicBp = whole(reading?.systolic, 70, 260);
  const diastolicBp = whole(reading?.diastolic, 40, 160);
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
        steps: whole(days.steps?.get(date), 0, 200_000),
        activeCalories: whole(days.activeCalories?.get(date), 0, 20_000),
        restingHr: whole(restingHr.get(date) ?? estimate(), 20, 220),
        hrvMs: whole(hrv.get(date), 0, 400),
        ...sleepFields(night),
        spo2: whole(spo2.get(date), 50, 100),
        weightKg: decimal(weight.get(date)?.kg, 1, 0.1, 500),
        ...bloodPressure(pressures.get(date)),
        vo2max: decimal(vo2max.get(date)?.value, 1, 10, 90),
        bodyFatPercent: decimal(bodyFat.get(date)?.percent, 1, 1, 70),
        respiratoryRate: decimal(respiratoryRate.get(date), 1, 4, 60),
        distanceM: whole(days.distance?.get(date), 0, 500_000),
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
