import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { MindfulnessLog } from '../src/api/mindfulnessLogs';
import { area } from './frame/area';
import { minutesAfter } from './frame/clock';
import { memberDays } from './frame/memberDays';

const MINUTES = 'Enter whole minutes, from 1 to 1,440.';
const LONGEST_TEXT = 200;

/** What the guided players write. */
const GUIDED = ['yoga', 'mobility', 'mindfulness', 'breathing'];

const text = v.nullish(
  v.pipe(
    v.string(),
    v.maxLength(100_000),
    v.transform((typed) => typed.slice(0, LONGEST_TEXT)),
  ),
  null,
);

const newLog = v.object({
  durationMinutes: v.pipe(
    v.number(MINUTES),
    v.integer(MINUTES),
    v.minValue(1, MINUTES),
    v.maxValue(1440, MINUTES),
  ),
  type: text,
  note: text,
});

export const mindfulnessLogs = area('/mindfulness-logs', ({ get, post, member, today, db, clock }) => {
  get('/today', () => ({
    items: db.mindfulnessLogs.between(
      member().id,
      ...memberDays(member()).spanOf(today(member())),
    ) satisfies MindfulnessLog[],
  }));

  post('/', { body: newLog }, ({ body }): MindfulnessLog => {
    const memberId = member().id;
    const now = clock.now();
    if (GUIDED.includes(body.type ?? '') && body.note) {
      // Nobody finishes the same practice twice within half its length: the phone asks again because it never got
      // the answer.
      const since = minutesAfter(now, -body.durationMinutes / 2).toISOString();
      const again = db.mindfulnessLogs
        .list({ memberId, ...body })
        .find(({ loggedAt }) => loggedAt > since && loggedAt <= now.toISOString());
      if (again) return body;
    }
    db.mindfulnessLogs.insert({ id: randomUUID(), memberId, loggedAt: now.toISOString(), ...body });
    return body;
  });
});
