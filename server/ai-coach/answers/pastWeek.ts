import { minutesAfter } from '../../frame/clock';
import type { Asker } from '../asker';
import type { Fact } from '../say';

const A_WEEK = 7 * 24 * 60;

/** The workouts that were done in it. */
export const pastWeek = ({ db, clock, member }: Asker) => {
  const doneIn = (weeks: number) => {
    const since = minutesAfter(clock.now(), -A_WEEK * weeks).toISOString();
    return db.workoutSessions.completedSince(member().id, since).length;
  };
  const inWords = (count: number) => (count === 1 ? '1 workout' : `${count} workouts`);
  const count = doneIn(1);
  const workouts: Fact = {
    kind: 'workouts_past_week',
    label: 'Done in the past week',
    value: inWords(count),
  };
  const before: Fact = {
    kind: 'workouts_week_before',
    label: 'Done in the week before',
    value: inWords(doneIn(2) - count),
  };
  return { count, workouts, before };
};
