import * as v from 'valibot';
import { area } from './frame/area';

const YEAR_IN_MINUTES = 366 * 24 * 60;
const move = v.object({
  minutes: v.pipe(v.number(), v.integer(), v.minValue(-YEAR_IN_MINUTES), v.maxValue(YEAR_IN_MINUTES)),
});

/** For developers and journeys; the server leaves this area out unless a setting asks for it. */
export const testControls = area('/test-controls', ({ post, member, db, clock }) => {
  /** Lets time pass for this member alone, so that others on the same server notice nothing. */
  post('/clock', { body: move }, ({ body }) => {
    const clockAheadMinutes = member().clockAheadMinutes + body.minutes;
    db.members.update({ id: member().id }, { clockAheadMinutes });
    return { now: new Date(clock.now().getTime() + body.minutes * 60_000).toISOString() };
  });
});
