import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { Measurement, MeasurementField } from '../../src/api/progress/measurements';
import { WEIGHT_RANGE_KG } from '../../src/lib/measures/measures';
import { area } from '../frame/area';
import { Failure } from '../frame/failures';
import { numberFrom } from '../frame/schemas';
import { weighIns } from '../health/bodyWeight';
import type { StoredMeasurement } from '../store/health';

const { min, max } = WEIGHT_RANGE_KG;
const WEIGHT = `Enter a weight between ${min} and ${max} kg.`;
const LENGTH = 'Enter a length between 1 and 300 cm.';
const BODY_FAT = 'Enter a body fat between 1 and 80 %.';

const length = v.optional(numberFrom(1, 300, LENGTH));

const entry = v.object({
  weightKg: v.optional(numberFrom(min, max, WEIGHT)),
  bodyFatPercent: v.optional(numberFrom(1, 80, BODY_FAT)),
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
} satisfies Record<MeasurementField, v.GenericSchema>);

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
    if (!Object.keys(body).length) throw new Failure(422, 'validation_error', 'Enter at least one value.');
    const measurement = { id: randomUUID(), loggedAt: clock.now().toISOString(), ...body };
    db.measurements.insert({ memberId: member().id, ...measurement });
    return measurement satisfies Measurement;
  });
});
