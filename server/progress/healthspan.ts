import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type {
  HealthReading,
  HealthReadingKind,
  Healthspan,
  HealthspanAnswers,
  NewHealthReading,
} from '../../src/api/progress/healthspan';
import { DIASTOLIC_RANGE, SYSTOLIC_RANGE, VO2MAX_RANGE } from '../../src/lib/health/readingRanges';
import { area } from '../frame/area';
import { type BodyOf, integerFrom, numberFrom, oneOf, queryInteger } from '../frame/schemas';
import { mayUseHealth } from '../health/healthConsent';
import { traineeOf } from '../training/workout/trainee';
import { estimatesFrom, stoppedEstimates } from './healthspan/estimates';
import { knownHealth } from './healthspan/knownHealth';
import { monthlyFigures } from './healthspan/monthlyFigures';
import { readingsOf } from './healthspan/readings';
import { sealedAnswers } from './healthspan/sealedAnswers';

type Activity = NonNullable<HealthspanAnswers['activity']>;

const activity = v.pipe(
  v.object({
    frequency: oneOf<Activity['frequency']>()([
      'never',
      'less_than_weekly',
      'weekly',
      'two_three_weekly',
      'almost_daily',
    ]),
    intensity: v.nullable(oneOf<Activity['intensity']>()(['easy', 'breathless', 'near_exhaustion'])),
    duration: v.nullable(
      oneOf<Activity['duration']>()(['under_15', 'from_15_to_29', 'from_30_to_60', 'over_60']),
    ),
  }),
  v.check(
    ({ frequency, intensity, duration }) =>
      frequency === 'never' || (intensity !== null && duration !== null),
    'Tell us how hard and how long you exercise, too.',
  ),
);

const answers = v.object({
  smoking: v.optional(oneOf<HealthspanAnswers['smoking']>()(['never', 'former', 'current'])),
  bpMedication: v.optional(v.boolean()),
  activity: v.optional(activity),
}) satisfies BodyOf<HealthspanAnswers>;

const kind = oneOf<HealthReadingKind>()(['blood_pressure', 'vo2max']);

/** With a sentence for each that a person can't have. */
const withinRange = (name: string, { min, max }: { min: number; max: number }) =>
  [min, max, `${name} goes from ${min} to ${max}.`] as const;

const reading = v.variant('kind', [
  v.pipe(
    v.object({
      kind: v.literal('blood_pressure'),
      systolic: integerFrom(...withinRange('The top number', SYSTOLIC_RANGE)),
      diastolic: integerFrom(...withinRange('The bottom number', DIASTOLIC_RANGE)),
    }),
    v.forward(
      v.check(({ systolic, diastolic }) => systolic > diastolic, 'The top number is the higher one.'),
      ['systolic'],
    ),
  ),
  v.object({ kind: v.literal('vo2max'), vo2max: numberFrom(...withinRange('VO₂max', VO2MAX_RANGE)) }),
]) satisfies v.GenericSchema<unknown, NewHealthReading>;

const SHOWN_READINGS = 50;
/** Two years. */
const MOST_MONTHS = 24;

export const healthspan = area('/healthspan', (services) => {
  const { get, put, post, member, today, db, clock } = services;
  const stored = sealedAnswers(services);

  get('/', (): Healthspan => {
    const { id } = member();
    const date = today(member());
    const given = stored.read(id);
    const trainee = traineeOf(db, id, date);
    const estimates = mayUseHealth(db, id)
      ? estimatesFrom(knownHealth(db, member(), trainee, given, date))
      : stoppedEstimates();
    return { age: trainee.age, sex: trainee.gender, ...estimates, answers: given };
  });

  put('/answers', { body: answers }, ({ body }) => stored.change(member().id, body));

  get('/readings', { query: v.object({ kind }) }, ({ query }) => ({
    items: readingsOf(db, member(), query.kind)
      .slice(0, SHOWN_READINGS)
      .map(({ date, ...shown }): HealthReading => shown),
  }));

  post('/readings', { body: reading }, ({ body }) => {
    const measuredAt = clock.now().toISOString();
    db.healthReadings.insert({ id: randomUUID(), memberId: member().id, measuredAt, ...body });
  });

  get('/trends', { query: v.object({ months: queryInteger(1, MOST_MONTHS) }) }, ({ query }) => ({
    items: monthlyFigures(db, member(), today(member()), query.months),
  }));
});
