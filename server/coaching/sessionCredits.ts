import { area } from '../frame/area';
import { toCredit } from './bookings/credits';
import { catchUpCoaching } from './catchUpCoaching';

export const sessionCredits = area('/coaching/credits', (tools) => {
  const { get, member, db, clock } = tools;

  /** Newest first. */
  const all = () => {
    const memberId = member().id;
    catchUpCoaching(tools, memberId);
    return db.sessionCredits
      .list({ memberId })
      .map((credit) => toCredit(db, credit, clock.now()))
      .reverse();
  };

  get('/', () => ({ items: all().filter(({ status }) => status === 'available') }));
  get('/history', () => ({ items: all() }));
});
