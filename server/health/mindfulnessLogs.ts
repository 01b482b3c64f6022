import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { MindfulnessLog } from '../../src/api/health/mindfulnessLogs';
import { MAX_TEXT_LENGTH } from '../../src/lib/maxTextLength';
import { area } from '../frame/area';
import { addMinutes } from '../frame/clock';
import { memberCalendar } from '../frame/memberCalendar';
import { type BodyOf, integerFrom } from '../frame/schemas';

const MINUTES = 'Enter whole minutes, from 1 to 1,440.';

/** What the guided players write. */
const GUIDED = ['yoga', 'mobility', 'mindfulness', 'breathing'];

const text = v.nullish(
  v.pipe(
    v.string(),
    v.maxLength(100_000),
    v.transform((typed) => typed.slice(0, MAX_TEXT_LENGTH.practiceNote)),
  ),
  null,
);

const newLog = v.object({
  id: v.optional(v.pipe(v.string(), v.maxLength(32), v.regex(/^[0-9a-f]{32}$/))),
  durationMinutes: integerFrom(1, 1440, MINUTES),
  type: text,
  note: text,
}) satisfies BodyOf<MindfulnessLog>;

export const mindfulnessLogs = area('/mindfulness-logs', ({ get, post, member, today, db, clock }) => {
  get('/today', () => ({
    items: db.mindfulnessLogs.between(
      member().id,
      ...memberCalendar(member()).spanOf(today(member())),
    ) satisfies MindfulnessLog[],
  }));

  post('/', { body: newLog }, ({ body }): MindfulnessLog => {
    const { id = randomUUID(), ...log } = body;
    const memberId = member().id;
    if (db.mindfulnessLogs.find({ memberId, id })) return log;
    const now = clock.now();
    if (!body.id && GUIDED.includes(log.type ?? '') && log.note) {
      // Without an id too, the phone asks again when it never got the answer: nobody finishes the same practice twice
      // within half its length. They may write down two alike, though, which their ids tell apart.
      const since = addMinutes(now, -log.durationMinutes / 2).toISOString();
      const again = db.mindfulnessLogs
        .list({ memberId, ...log })
        .find(({ loggedAt }) => loggedAt > since && loggedAt <= now.toISOString());
      if (again) return log;
    }
    db.mindfulnessLogs.insert({ id, memberId, loggedAt: now.toISOString(), ...log });
    return log;
  });
});
