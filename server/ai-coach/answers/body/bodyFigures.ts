import type { HealthMetricKey } from '../../../../src/api/health/healthMetrics';
import type { TapeField } from '../../../../src/api/progress/measurements';
import { diffDays } from '../../../../src/lib/dates/calendarDates';
import { SLEEP_NEED_HOURS } from '../../../../src/lib/health/sleepNeed';
import { toTenths } from '../../../../src/lib/toTenths';
import { memberDays } from '../../../frame/memberDays';
import { bodyMassIndex } from '../../../health/bodyMassIndex';
import { weighIns } from '../../../health/bodyWeight';
import { METRIC_POINTS } from '../../../health/devices/deviceReadings';
import { type HealthDay, healthDays } from '../../../health/healthDays';
import { DAILY_STEPS } from '../../../health/healthMetrics';
import { knownBody } from '../../../health/knownBody';
import { byDate, highestWith } from '../../../health/sources';
import { duration } from '../../../health/weekInsight';
import { readingsOf } from '../../../progress/healthspan/readings';
import { type Asker, unitsOf } from '../../asker';
import { whetherItSays } from '../../question';
import { say } from '../../say';
import { type Figure, type Quantity, within } from '../time/quantity';

const FROM_A_DEVICE = say`A phone or a watch counts it, once you connect it under Recovery.`;
const FROM_A_LOG = say`Log it under Recovery, or connect a watch.`;
const BY_TAPE = say`You can log it under More, in Progress.`;

/** Of a day that two devices have counted, the highest figure holds. */
const counted =
  ({ db, member }: Asker, field: 'steps' | 'activeCalories') =>
  (first: string, last: string): Figure[] =>
    [...byDate(db.daySources(member().id, first, last))]
      .flatMap(([date, sources]) => {
        const value = highestWith(sources, field)?.[field];
        return value ? { date, value } : [];
      })
      .reverse();

const ofHealthDays =
  ({ db, member }: Asker, pick: (day: HealthDay) => number | null | undefined) =>
  (first: string, last: string): Figure[] =>
    healthDays(db, member().id, last, diffDays(last, first) + 1)
      .flatMap((day) => {
        const value = pick(day);
        return value == null ? [] : { date: day.date, value };
      })
      .sort((one, other) => one.date.localeCompare(other.date));

const whole = (unit: string) => (value: number) => `${Math.round(value)}${unit}`;

/** Left and right count together, as in entries from before they were told apart. */
const taped = (asker: Asker, ...fields: (TapeField | 'bodyFatPercent')[]) => {
  const { db, member } = asker;
  const { dateAt } = memberDays(member());
  const figures = db.measurements
    .newestFirst(member().id)
    .flatMap((entry) => {
      const values = fields.flatMap((field) => entry[field] ?? []);
      const value = values.reduce((sum, each) => sum + each, 0) / values.length;
      return values.length ? { date: dateAt(entry.loggedAt), value } : [];
    })
    .reverse();
  return within(figures);
};

const tape =
  (kind: string, name: string, ...fields: TapeField[]) =>
  (asker: Asker): Quantity => {
    const { len, lenUnit } = unitsOf(asker);
    return {
      kind,
      name,
      did: `Your ${name.toLowerCase()} measured`,
      sort: 'measured',
      text: (cm) => `${len(cm)} ${lenUnit}`,
      between: taped(asker, ...fields),
      source: BY_TAPE,
    };
  };

/** What a device counts or measures, as its chart under Recovery shows it. */
const onDevice =
  (
    key: HealthMetricKey,
    told: Pick<Quantity, 'kind' | 'name' | 'did'> & { each: string; isSummed: boolean },
    text: (asker: Asker) => (value: number) => string,
  ) =>
  (asker: Asker): Quantity => ({
    ...told,
    sort: 'daily',
    text: text(asker),
    between: (first, last) =>
      [...byDate(asker.db.deviceDays(asker.member().id, first, last))]
        .flatMap(([date, samples]) => {
          const value = METRIC_POINTS[key](samples)?.value;
          return value ? { date, value } : [];
        })
        .reverse(),
    source: FROM_A_DEVICE,
  });

/** Parts of a night, which only some watches tell. */
const stageOf = (name: string, english: string, field: 'sleepDeepMin' | 'sleepRemMin') => ({
  isNamed: whetherItSays({ english }),
  of: (asker: Asker): Quantity => ({
    kind: 'sleep_stage',
    name,
    did: `Your ${name.replace('Deep', 'deep')} was`,
    sort: 'daily',
    each: 'a night',
    isSummed: true,
    text: (minutes) => duration(minutes / 60),
    between: ofHealthDays(asker, (day) => day[field]),
    source: say`Only some watches tell it. You connect one under Recovery.`,
  }),
});

/** The least that is right for most adults, in hours. */
const ENOUGH_SLEEP = SLEEP_NEED_HOURS - 1;

/** What is known of a member's body, by the words for it. */
export const BODY_FIGURES = {
  steps: {
    isNamed: whetherItSays({
      english: 'step, walked, walk, walking, pedometer',
      hindi: 'kadam, paidal, chala, chali, chalta, chalti',
    }),
    of: (asker): Quantity => ({
      kind: 'steps',
      name: 'Steps',
      did: 'You took',
      sort: 'daily',
      each: 'a day',
      isSummed: true,
      goal: DAILY_STEPS,
      text: whole(' steps'),
      between: counted(asker, 'steps'),
      source: FROM_A_DEVICE,
    }),
  },
  burnt: {
    isNamed: whetherItSays({ english: 'burn, burnt, burned, active calories', hindi: 'jalayi, jalai' }),
    of: (asker): Quantity => ({
      kind: 'activeCalories',
      name: 'Burnt calories',
      did: 'By moving, you burnt',
      sort: 'daily',
      each: 'a day',
      isSummed: true,
      text: whole(' kcal'),
      between: counted(asker, 'activeCalories'),
      source: FROM_A_DEVICE,
    }),
  },
  sleep: {
    isNamed: whetherItSays({ english: 'sleep, slept, asleep', hindi: 'neend, soya, soyi, sota, soti' }),
    of: (asker): Quantity => ({
      kind: 'sleep',
      name: 'Sleep',
      did: 'You slept',
      today: 'last night',
      sort: 'daily',
      each: 'a night',
      isSummed: true,
      goal: ENOUGH_SLEEP,
      text: duration,
      between: ofHealthDays(asker, ({ sleepHours }) => sleepHours),
      source: FROM_A_LOG,
    }),
  },
  activeMinutes: {
    isNamed: whetherItSays({ english: 'active minutes, minutes active, active time' }),
    of: onDevice(
      'activeMinutes',
      {
        kind: 'active_minutes',
        name: 'Active minutes',
        did: 'You were active for',
        each: 'a day',
        isSummed: true,
      },
      () => whole(' min'),
    ),
  },
  distance: {
    isNamed: whetherItSays({
      english:
        'km walked, kilometres walked, how far walk, how far walked, distance walked, walked km, km did i walk',
      hindi: 'km chala, km chali, km paidal',
    }),
    of: onDevice(
      'distance',
      {
        kind: 'distance',
        name: 'Distance on foot',
        did: 'On foot, you covered',
        each: 'a day',
        isSummed: true,
      },
      (asker) => unitsOf(asker).distanceText,
    ),
  },
  oxygen: {
    isNamed: whetherItSays({ english: 'spo, oxygen, saturation' }),
    of: onDevice(
      'spo2',
      {
        kind: 'heart',
        name: 'Oxygen in the blood',
        did: 'Your blood oxygen was',
        each: 'on average',
        isSummed: false,
      },
      () => whole('%'),
    ),
  },
  stress: {
    isNamed: whetherItSays({ english: 'stress level, stress score, my stress' }),
    of: (asker): Quantity => ({
      kind: 'stress',
      name: 'Stress score',
      did: 'Your stress score was',
      sort: 'daily',
      each: 'on average',
      isSummed: false,
      text: whole(''),
      between: ofHealthDays(asker, ({ stressScore }) => stressScore),
      source: FROM_A_DEVICE,
    }),
  },
  bmi: {
    isNamed: whetherItSays({ english: 'bmi' }),
    of: (asker): Quantity => {
      const { heightCm } = knownBody(asker.db, asker.member().id);
      return {
        kind: 'bmi',
        name: 'BMI',
        did: 'Your BMI was',
        sort: 'measured',
        text: (value) => `${toTenths(value)}`,
        between: within(
          weighIns(asker.db, asker.member()).flatMap(({ date, weightKg }) =>
            heightCm ? { date, value: bodyMassIndex(weightKg, heightCm) } : [],
          ),
        ),
        source: BY_TAPE,
      };
    },
  },
  deepSleep: stageOf('Deep sleep', 'deep', 'sleepDeepMin'),
  remSleep: stageOf('REM sleep', 'rem', 'sleepRemMin'),
  recovery: {
    isNamed: whetherItSays({ english: 'recovery, readiness, recovered' }),
    of: (asker): Quantity => ({
      kind: 'recovery_score',
      name: 'Recovery score',
      did: 'Your recovery score was',
      sort: 'daily',
      each: 'on average',
      isSummed: false,
      text: whole(''),
      between: ofHealthDays(asker, ({ readiness }) => readiness.score),
      source: FROM_A_LOG,
    }),
  },
  pulse: {
    isNamed: whetherItSays({
      english: 'heart rate, pulse, heartbeat, rhr, bpm, resting hr',
      hindi: 'dhadkan',
    }),
    of: (asker): Quantity => ({
      kind: 'heart',
      name: 'Resting heart rate',
      did: 'Your resting heart rate was',
      sort: 'daily',
      each: 'on average',
      isSummed: false,
      text: whole(' bpm'),
      between: ofHealthDays(asker, ({ restingHeartRate }) => restingHeartRate),
      source: FROM_A_LOG,
    }),
  },
  hrv: {
    isNamed: whetherItSays({ english: 'hrv, variability' }),
    of: (asker): Quantity => ({
      kind: 'heart',
      name: 'HRV',
      did: 'Your HRV was',
      sort: 'daily',
      each: 'on average',
      isSummed: false,
      text: whole(' ms'),
      between: ofHealthDays(asker, ({ hrvMs }) => hrvMs),
      source: FROM_A_LOG,
    }),
  },
  vo2max: {
    isNamed: whetherItSays({ english: 'vo, vo max' }),
    of: (asker): Quantity => ({
      kind: 'heart',
      name: 'VO₂ max',
      did: 'Your VO₂ max was',
      sort: 'measured',
      text: (value) => `${toTenths(value)}`,
      between: within(
        readingsOf(asker.db, asker.member(), 'vo2max')
          .map(({ date, vo2max }) => ({ date, value: vo2max! }))
          .reverse(),
      ),
      source: FROM_A_DEVICE,
    }),
  },
  weight: {
    isNamed: whetherItSays({
      english: 'weight, weigh, kilo, kgs, scale, heavy am i, heavier, lighter',
      hindi: 'wajan, vajan, vazan',
    }),
    of: (asker): Quantity => ({
      kind: 'weight',
      name: 'Weight',
      did: 'You weighed',
      sort: 'measured',
      text: unitsOf(asker).weightText,
      between: within(
        weighIns(asker.db, asker.member()).map(({ date, weightKg }) => ({ date, value: weightKg })),
      ),
      source: BY_TAPE,
    }),
  },
  bodyFat: {
    isNamed: whetherItSays({
      english: 'body fat, fat percentage, fat percent, much fat, fat lost, fat loss',
    }),
    of: (asker): Quantity => ({
      kind: 'body_fat',
      name: 'Body fat',
      did: 'Your body fat was',
      sort: 'measured',
      text: (value) => `${toTenths(value)}%`,
      between: (first, last) => {
        const typed = taped(asker, 'bodyFatPercent')(first, last);
        const known = new Set(typed.map(({ date }) => date));
        const onScale = asker.db
          .bodyReadings(asker.member().id)
          .flatMap(({ date, bodyFatPercent: value }) =>
            value === null || known.has(date) || date < first || date > last ? [] : { date, value },
          );
        return [...typed, ...onScale].sort((one, other) => one.date.localeCompare(other.date));
      },
      source: BY_TAPE,
    }),
  },
  waist: {
    isNamed: whetherItSays({ english: 'waist, belly, tummy, stomach', hindi: 'kamar, pet' }),
    of: tape('waistCm', 'Waist', 'waistCm'),
  },
  hips: { isNamed: whetherItSays({ english: 'hip', hindi: 'kulhe' }), of: tape('hipsCm', 'Hips', 'hipsCm') },
  chest: {
    isNamed: whetherItSays({ english: 'chest', hindi: 'seena, chhati, chati' }),
    of: tape('chestCm', 'Chest', 'chestCm'),
  },
  arms: {
    isNamed: whetherItSays({ english: 'bicep, biceps, arm', hindi: 'haath, baazu, bazu, dole' }),
    of: tape('armsCm', 'Upper arm', 'bicepLeftCm', 'bicepRightCm'),
  },
  thighs: {
    isNamed: whetherItSays({ english: 'thigh', hindi: 'jaangh' }),
    of: tape('thighsCm', 'Thigh', 'thighLeftCm', 'thighRightCm'),
  },
  calves: {
    isNamed: whetherItSays({ english: 'calf, calves', hindi: 'pindli' }),
    of: tape('calvesCm', 'Calf', 'calfLeftCm', 'calfRightCm'),
  },
  neck: {
    isNamed: whetherItSays({ english: 'neck', hindi: 'gardan' }),
    of: tape('neckCm', 'Neck', 'neckCm'),
  },
  shoulders: {
    isNamed: whetherItSays({ english: 'shoulder', hindi: 'kandha, kandhe' }),
    of: tape('shouldersCm', 'Shoulders', 'shouldersCm'),
  },
} satisfies Record<string, { isNamed: ReturnType<typeof whetherItSays>; of: (asker: Asker) => Quantity }>;

export type BodyFigure = keyof typeof BODY_FIGURES;
