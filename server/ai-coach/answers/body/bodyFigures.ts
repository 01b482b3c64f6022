import type { HealthMetricKey } from '../../../../src/api/health/healthMetrics';
import { diffDays } from '../../../../src/lib/dates/calendarDates';
import { SLEEP_NEED_HOURS } from '../../../../src/lib/health/sleepNeed';
import { roundToTenths } from '../../../../src/lib/roundToTenths';
import { bodyMassIndex } from '../../../health/bodyMassIndex';
import { weighIns } from '../../../health/bodyWeight';
import { METRIC_POINTS } from '../../../health/devices/deviceReadings';
import { type HealthDay, healthDays } from '../../../health/healthDays';
import { DAILY_STEPS } from '../../../health/healthMetrics';
import { knownBody } from '../../../health/knownBody';
import { byDate } from '../../../health/sources';
import { duration } from '../../../health/weekInsight';
import { readingsOf } from '../../../progress/healthspan/readings';
import { type Asker, unitsOf } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { type Saying, say } from '../../say';
import {
  type Daily,
  type Figure,
  inSentence,
  type NamedQuantity,
  type Quantity,
  within,
} from '../time/quantity';
import { BY_TAPE, TAPE_FIGURES } from './tapeFigures';

const FROM_A_DEVICE = say`A phone or a watch counts it, once you connect it under Recovery.`;
const FROM_A_LOG = say`Log it under Recovery, or connect a watch.`;

const ofHealthDays =
  ({ db, member }: Asker, pick: (day: HealthDay) => number | null | undefined) =>
  (first: string, last: string): Figure[] =>
    healthDays(db, member().id, last, diffDays(last, first) + 1).flatMap((day) => {
      const value = pick(day);
      return value == null ? [] : { date: day.date, value };
    });

const whole = (unit: string) => (value: number) => `${Math.round(value)}${unit}`;

/** What a device counts or measures, as its chart under Recovery shows it. */
const onDevice =
  (
    key: HealthMetricKey,
    told: Pick<Daily, 'kind' | 'name' | 'did' | 'each' | 'isSummed' | 'goal'>,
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
  isNamed: createPhraseMatcher({ english }),
  of: (asker: Asker): Quantity => ({
    kind: 'sleep_stage',
    name,
    did: `Your ${inSentence(name)} was`,
    sort: 'daily',
    each: 'a night',
    isSummed: true,
    text: (minutes) => duration(minutes / 60),
    between: ofHealthDays(asker, (day) => day[field]),
    source: say`Only some watches tell it. You connect one under Recovery.`,
  }),
});

/** What goes up and down, and can't be added up. */
const level =
  (
    kind: string,
    name: string,
    unit: string,
    pick: (day: HealthDay) => number | null | undefined,
    source: Saying,
  ) =>
  (asker: Asker): Quantity => ({
    kind,
    name,
    did: `Your ${inSentence(name)} was`,
    sort: 'daily',
    each: 'on average',
    isSummed: false,
    text: whole(unit),
    between: ofHealthDays(asker, pick),
    source,
  });

/** The least that is right for most adults, in hours. */
const ENOUGH_SLEEP = SLEEP_NEED_HOURS - 1;

/** What is known of a member's body, by the words for it. */
export const BODY_FIGURES = {
  steps: {
    isNamed: createPhraseMatcher({
      english: 'step, walked, walk, walking, pedometer',
      hindi: 'kadam, paidal, chala, chali, chalta, chalti',
    }),
    of: onDevice(
      'steps',
      { kind: 'steps', name: 'Steps', did: 'You took', each: 'a day', isSummed: true, goal: DAILY_STEPS },
      () => whole(' steps'),
    ),
  },
  burnt: {
    isNamed: createPhraseMatcher({ english: 'burn, burnt, burned, active calories', hindi: 'jalayi, jalai' }),
    of: onDevice(
      'activeCalories',
      {
        kind: 'activeCalories',
        name: 'Burnt calories',
        did: 'By moving, you burnt',
        each: 'a day',
        isSummed: true,
      },
      () => whole(' kcal'),
    ),
  },
  sleep: {
    isNamed: createPhraseMatcher({ english: 'sleep, slept, asleep', hindi: 'neend, soya, soyi, sota, soti' }),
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
    isNamed: createPhraseMatcher({ english: 'active minutes, minutes active, active time' }),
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
    isNamed: createPhraseMatcher({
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
    isNamed: createPhraseMatcher({ english: 'spo, oxygen, saturation' }),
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
    isNamed: createPhraseMatcher({ english: 'stress level, stress score, my stress' }),
    of: level('stress', 'Stress score', '', ({ stressScore }) => stressScore, FROM_A_DEVICE),
  },
  bmi: {
    isNamed: createPhraseMatcher({ english: 'bmi' }),
    of: (asker): Quantity => {
      const { heightCm } = knownBody(asker.db, asker.member().id);
      return {
        kind: 'bmi',
        name: 'BMI',
        did: 'Your BMI was',
        sort: 'measured',
        text: (value) => `${roundToTenths(value)}`,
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
    isNamed: createPhraseMatcher({ english: 'recovery, readiness, recovered' }),
    of: level('recovery_score', 'Recovery score', '', ({ readiness }) => readiness.score, FROM_A_LOG),
  },
  pulse: {
    isNamed: createPhraseMatcher({
      english: 'heart rate, pulse, heartbeat, rhr, bpm, resting hr',
      hindi: 'dhadkan',
    }),
    of: level('heart', 'Resting heart rate', ' bpm', ({ restingHeartRate }) => restingHeartRate, FROM_A_LOG),
  },
  hrv: {
    isNamed: createPhraseMatcher({ english: 'hrv, variability' }),
    of: level('heart', 'HRV', ' ms', ({ hrvMs }) => hrvMs, FROM_A_LOG),
  },
  vo2max: {
    isNamed: createPhraseMatcher({ english: 'vo, vo max' }),
    of: (asker): Quantity => ({
      kind: 'heart',
      name: 'VO₂ max',
      did: 'Your VO₂ max was',
      sort: 'measured',
      text: (value) => `${roundToTenths(value)}`,
      between: within(
        readingsOf(asker.db, asker.member(), 'vo2max')
          .map(({ date, vo2max }) => ({ date, value: vo2max! }))
          .reverse(),
      ),
      source: FROM_A_DEVICE,
    }),
  },
  weight: {
    isNamed: createPhraseMatcher({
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
  ...TAPE_FIGURES,
} satisfies Record<string, NamedQuantity>;

export type BodyFigure = keyof typeof BODY_FIGURES;
