import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { logMeasurement, Measurement } from '../../src/api/progress/measurements';
import { BODY_FAT_RANGE, LENGTH_RANGE_CM, WEIGHT_RANGE_KG } from '../../src/lib/measures/measures';
import { area } from '../frame/area';
import { HttpError } from '../frame/httpErrors';
import { type BodyOf, numberFrom } from '../frame/schemas';
import { weighIns } from '../health/bodyWeight';
import type { StoredMeasurement } from '../store/health';

const within = ({ min, max }: { min: number; max: number }, what: string, unit: string) =>
  v.optional(numberFrom(min, max, `Enter a ${what} between ${min} and ${max} ${unit}.`));

const length = within(LENGTH_RANGE_CM, 'length', 'cm');

const entry = v.object({
  weightKg: within(WEIGHT_RANGE_KG, 'weight', 'kg'),
  bodyFatPercent: within(BODY_FAT_RANGE, 'body fat', '%'),
  neckCm: length,
  shouldersCm: length,
  chestCm: length,
  upperBackCm: length,
  bicepLeftCm: length,
  bicepRightCm: length,
  forearmLeftCm: length,
  forearmRightCm: length,
  waistCm: length,
  hipsCm: length,
  thighLeftCm: length,
  thighRightCm: length,
  calfLeftCm: length,
  calfRightCm: length,
}) satisfies BodyOf<Parameters<typeof logMeasurement>[0]>;

const shown = ({ memberId, ...measurement }: StoredMeasurement & { memberId: string }): Measurement =>
  measurement;

export const measurements = area('/measurements', ({ get, post, member, db, clock }) => {
  /** With what a scale has weighed on other days. */
  get('/', () => {
    const typed: Measurement[] = db.measurements.newestFirst(member().id).map(shown);
    const moments = new Set(typed.map(({ loggedAt }) => loggedAt));
    const others = weighIns(db, member())
      .filter(({ at }) => !moments.has(at))
      .map(({ at, weightKg }): Measurement => ({ id: `weighed-${at}`, loggedAt: at, weightKg }));
    const items = [...typed, ...others].sort((one, other) => other.loggedAt.localeCompare(one.loggedAt));
    return { items };
  });

  post('/', { body: entry }, ({ body }) => {
    if (!Object.keys(body).length) throw new HttpError(422, 'validation_error', 'Enter at least one value.');
    const measurement = { id: randomUUID(), loggedAt: clock.now().toISOString(), ...body };
    db.measurements.insert({ memberId: member().id, ...measurement });
    return measurement satisfies Measurement;
  });
});
