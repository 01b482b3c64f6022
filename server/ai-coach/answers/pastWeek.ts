import { minutesAfter } from '../../frame/clock';
import type { Asker } from '../asker';
import type { Fact } from '../say';

const A_WEEK = 7 * 24 * 60;

/** The workouts that were done in it. */
export const pastWeek = ({ db, clock, member }: Asker) => {
  const since = minutesAfter(clock.now(), -A_WEEK).toISOString();
  const count = db.workoutSessions.completedSince(member().id, since).length;
  const value = count === 1 ? '1 workout' : `${count} workouts`;
  const workouts: Fact = { kind: 'workouts_past_week', label: 'Done in the past week', value };
  return { count, workouts };
};
