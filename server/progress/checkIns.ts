import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { CheckIn, CheckInPeriod, CheckInStatus, NewCheckIn } from '../../src/api/progress/checkIns';
import { mondayOf } from '../../src/lib/dates/calendarDates';
import { MAX_TEXT_LENGTH } from '../../src/lib/maxTextLength';
import { area } from '../frame/area';
import { type BodyOf, integerFrom, oneOf, text } from '../frame/schemas';
import type { StoredCheckIn } from '../store/progress';

const mark = (name: string) => integerFrom(1, 5, `${name} goes from 1 to 5.`);

const newCheckIn = v.object({
  period: oneOf<CheckInPeriod>()(['daily', 'weekly']),
  energy: mark('Energy'),
  soreness: mark('Soreness'),
  adherence: mark('Adherence'),
  note: v.optional(
    text(MAX_TEXT_LENGTH.checkInNote, `A note has at most ${MAX_TEXT_LENGTH.checkInNote} characters.`),
  ),
}) satisfies BodyOf<NewCheckIn>;

const MOST_LISTED = 50;

const shown = ({ memberId, beganOn, ...checkIn }: StoredCheckIn): CheckIn => checkIn;

export const checkIns = area('/check-ins', ({ get, post, member, today, db, clock }) => {
  const present = (period: CheckInPeriod) => {
    const date = today(member());
    return { memberId: member().id, period, beganOn: period === 'daily' ? date : mondayOf(date) };
  };

  get('/status', (): CheckInStatus => {
    const statusOf = (period: CheckInPeriod) => {
      const found = db.checkIns.find(present(period));
      return { submitted: found !== undefined, checkIn: found ? shown(found) : null };
    };
    return { daily: statusOf('daily'), weekly: statusOf('weekly') };
  });

  get('/', () => ({ items: db.checkIns.newestFirst(member().id, MOST_LISTED) }));

  /** The later one holds, be it that only the answer to the first was lost. */
  post('/', { body: newCheckIn }, ({ body: { period, ...marks } }) => {
    const own = present(period);
    const checkIn = { ...own, id: randomUUID(), note: null, ...marks, createdAt: clock.now().toISOString() };
    db.transaction(() => {
      db.checkIns.remove(own);
      db.checkIns.insert(checkIn);
    });
    return shown(checkIn);
  });
});
