import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { logWater, WaterLog } from '../../src/api/nutrition/waterLogs';
import { area } from '../frame/area';
import { memberCalendar } from '../frame/memberCalendar';
import { type BodyOf, integerFrom } from '../frame/schemas';

/** Ten litres: more than anybody can drink at once, and a slip of the finger for sure. */
const MAX_GLASSES = 40;

const KEY = /^[0-9a-f]{32}$/;

const newLog = v.object({
  glasses: v.optional(integerFrom(1, MAX_GLASSES), 1),
}) satisfies BodyOf<NonNullable<Parameters<typeof logWater>[0]>>;

export const waterLogs = area('/water-logs', ({ get, post, member, today, db, clock }) => {
  get('/today', () => ({
    items: db.waterLogs.between(member().id, ...memberCalendar(member()).spanOf(today(member()))),
  }));

  /** By the key of its request, a phone that got no answer finds its glass among those of other phones. */
  const idFor = (key = '') => {
    const isNew = KEY.test(key) && !db.waterLogs.find({ id: key, memberId: member().id });
    return isNew ? key : randomUUID();
  };

  post('/', { body: newLog }, ({ body, context }) => {
    const id = idFor(context.req.header('idempotency-key'));
    const log: WaterLog = { id, glasses: body.glasses, loggedAt: clock.now().toISOString() };
    db.waterLogs.insert({ memberId: member().id, ...log });
    return log;
  });
});
