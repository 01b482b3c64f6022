import * as v from 'valibot';
import type { DeviceSyncBatch, DeviceSyncWorkout, WorkoutActivity } from '../../../src/api/health/deviceSync';
import type { DevicePermission } from '../../../src/api/health/devices';
import {
  DEVICE_RANGES,
  DIASTOLIC_RANGE,
  SYSTOLIC_RANGE,
  VO2MAX_RANGE,
} from '../../../src/lib/health/readingRanges';
import { MAX_TEXT_LENGTH } from '../../../src/lib/maxTextLength';
import { type BodyOf, calendarDate, integerFrom, moment, numberFrom, oneOf } from '../../frame/schemas';
import type { SampleValues } from '../../store/devices';

/** A phone reads 90 days at most. */
const MOST_SAMPLES = 100;
const MOST_WORKOUTS_A_DAY = 20;

const activity = oneOf<WorkoutActivity>()([
  'run',
  'walk',
  'hike',
  'cycle',
  'swim',
  'strength',
  'yoga',
  'hiit',
  'cardio',
  'sport',
  'other',
]);

type Range = { min: number; max: number };

/** What can't be right is left out. Refusing the batch would help nobody: the phone sends the same days again. */
const ifRight = <Schema extends v.GenericSchema>(schema: Schema) => v.fallback(v.optional(schema), undefined);
const number = (min: number, max: number) => ifRight(numberFrom(min, max));
const whole = (min: number, max: number) => ifRight(integerFrom(min, max));
const numberIn = ({ min, max }: Range) => number(min, max);
const wholeIn = ({ min, max }: Range) => whole(min, max);
const rightOnes = <Schema extends v.GenericSchema>(schema: Schema) =>
  v.transform((items: unknown[]) =>
    items.flatMap((item): v.InferOutput<Schema>[] => {
      const { success, output } = v.safeParse(schema, item);
      return success ? [output] : [];
    }),
  );

/** Always written alike, so that moments can be compared as texts. */
const span = v.pipe(
  v.object({ start: moment, end: moment }),
  v.check(({ start, end }) => start < end),
);

const heartbeats = integerFrom(25, 240);
const beats = () => ifRight(heartbeats);
const sleepMinutes = () => whole(0, 1440);
const hour = v.object({
  hour: integerFrom(0, 23),
  min: heartbeats,
  max: heartbeats,
  avg: heartbeats,
});

const VALUES = {
  steps: wholeIn(DEVICE_RANGES.steps),
  activeCalories: wholeIn(DEVICE_RANGES.activeCalories),
  activeMinutes: wholeIn(DEVICE_RANGES.activeMinutes),
  distanceM: whole(0, 500_000),
  restingHr: wholeIn(DEVICE_RANGES.restingHr),
  hrvMs: wholeIn(DEVICE_RANGES.hrvMs),
  spo2: wholeIn(DEVICE_RANGES.spo2),
  stressScore: wholeIn(DEVICE_RANGES.stressScore),
  respiratoryRate: number(4, 60),
  weightKg: number(0.1, 500),
  bodyFatPercent: number(1, 70),
  vo2max: numberIn(VO2MAX_RANGE),
  systolicBp: wholeIn(SYSTOLIC_RANGE),
  diastolicBp: wholeIn(DIASTOLIC_RANGE),
  sleepHours: numberIn(DEVICE_RANGES.sleepHours),
  sleepStart: ifRight(moment),
  sleepEnd: ifRight(moment),
  sleepInBedMin: sleepMinutes(),
  sleepAwakeMin: sleepMinutes(),
  sleepLightMin: sleepMinutes(),
  sleepDeepMin: sleepMinutes(),
  sleepRemMin: sleepMinutes(),
  hrMin: beats(),
  hrMax: beats(),
  hrAvg: beats(),
  hrLatest: beats(),
  hrLatestAt: ifRight(moment),
  hrHourly: ifRight(v.pipe(v.array(v.unknown()), v.maxLength(24), rightOnes(hour))),
} satisfies Record<keyof SampleValues, v.GenericSchema>;

const workout = v.pipe(
  v.object({
    start: moment,
    end: moment,
    activity: v.fallback(activity, 'other'),
    exerciseType: v.fallback(integerFrom(0, 200), 0),
    title: ifRight(
      v.pipe(
        v.string(),
        v.transform((text) => text.trim().slice(0, MAX_TEXT_LENGTH.syncedWorkoutTitle)),
      ),
    ),
    distanceM: whole(1, 500_000),
    activeCalories: whole(1, 10_000),
    avgHr: whole(30, 230),
  }) satisfies BodyOf<DeviceSyncWorkout>,
  v.check(({ start, end }) => start < end),
);

const sample = v.object({
  date: calendarDate,
  ...VALUES,
  workouts: ifRight(v.pipe(v.array(v.unknown()), v.maxLength(MOST_WORKOUTS_A_DAY), rightOnes(workout))),
});

export const deviceBatch = v.object({
  samples: v.pipe(v.array(v.unknown()), v.maxLength(MOST_SAMPLES), rightOnes(sample)),
  workoutsWindow: ifRight(span),
  phone: ifRight(v.pipe(v.string(), v.maxLength(32), v.regex(/^[0-9a-f]{32}$/))),
  isTyped: ifRight(v.boolean()),
  batteryPct: wholeIn(DEVICE_RANGES.batteryPct),
  error: ifRight(
    v.pipe(
      v.string(),
      v.maxLength(100_000),
      v.transform((text) => text.slice(0, MAX_TEXT_LENGTH.syncError)),
    ),
  ),
}) satisfies BodyOf<DeviceSyncBatch>;

type Sample = v.InferOutput<typeof sample>;
export type SyncedWorkout = v.InferOutput<typeof workout>;
type Field = keyof SampleValues;

const NIGHT: Field[] = [
  'sleepHours',
  'sleepStart',
  'sleepEnd',
  'sleepInBedMin',
  'sleepAwakeMin',
  'sleepLightMin',
  'sleepDeepMin',
  'sleepRemMin',
];
const HEART: Field[] = ['hrMin', 'hrMax', 'hrAvg', 'hrLatest', 'hrLatestAt', 'hrHourly'];
const BLOOD_PRESSURE: Field[] = ['systolicBp', 'diastolicBp'];
/** What each phone counts for itself through the day. */
const COUNTED = ['steps', 'distanceM', 'activeCalories', 'activeMinutes'] as const satisfies Field[];

/** A scale's readings and a blood pressure need no permission. */
const FIELDS_BY_PERMISSION: Partial<Record<DevicePermission, Field[]>> = {
  steps: ['steps', 'distanceM'],
  heart_rate: ['restingHr', 'hrvMs', 'respiratoryRate', ...HEART],
  sleep: NIGHT,
  spo2: ['spo2'],
  stress: ['stressScore'],
  workouts: ['activeCalories', 'activeMinutes'],
};

/**
 * The readings of a day that a device may supply, as they are to be stored. What belongs together is replaced
 * together: the stages of an earlier reading say nothing about a night of another length.
 */
export const valuesToStore = (
  { date, workouts, ...values }: Sample,
  permissions: DevicePermission[],
): Partial<SampleValues> => {
  const refused = Object.entries(FIELDS_BY_PERMISSION).flatMap(([permission, fields]) =>
    permissions.includes(permission as DevicePermission) ? [] : fields,
  );
  const { sleepHours, systolicBp = 0, diastolicBp = 0 } = values;
  if (sleepHours === undefined) refused.push(...NIGHT);
  if (!diastolicBp || systolicBp <= diastolicBp) refused.push(...BLOOD_PRESSURE);

  const kept = Object.fromEntries(
    Object.entries(values).filter(
      ([field, value]) => value !== undefined && !refused.includes(field as Field),
    ),
  ) as Partial<SampleValues>;
  for (const group of [NIGHT, HEART]) {
    if (!group.some((field) => field in kept)) continue;
    for (const field of group) kept[field] ??= null;
  }
  return kept;
};

/** Each hour of the heart rate counts. */
const amountOf = (day: Partial<SampleValues>, fields: Field[]) =>
  fields.reduce((sum, field) => sum + [day[field] ?? []].flat().length, 0);

/**
 * The same where another phone has told of the day already. One that was switched on at noon has counted the afternoon
 * only, and one without a watch knows when the member went to bed, but not how they slept.
 */
export const valuesBeside = (known: SampleValues, values: Partial<SampleValues>): Partial<SampleValues> => {
  const kept = { ...values };
  for (const field of COUNTED) {
    if ((known[field] ?? 0) > (values[field] ?? 0)) delete kept[field];
  }
  for (const group of [NIGHT, HEART]) {
    if (amountOf(known, group) <= amountOf(values, group)) continue;
    for (const field of group) delete kept[field];
  }
  return kept;
};
