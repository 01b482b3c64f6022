import { addDays, mondayOf } from '../../src/lib/dates/calendarDates';
import { addMinutes } from '../frame/clock';
import { memberCalendar } from '../frame/memberCalendar';
import { notify } from '../frame/notify';
import type { Services } from '../frame/services';
import { workoutsDone } from '../training/workoutsDone';

const TOLD_AT_HOUR = 8;

/**
 * Two notices on Monday morning about the full week before, with what really happened in it. Whoever was away for long
 * hears only of the last one.
 */
export const reviewWeek = (services: Pick<Services, 'db' | 'clock'>, memberId: string) => {
  const { db, clock } = services;
  const member = db.members.find({ id: memberId });
  if (!member) return;
  const { dateAt, startOf } = memberCalendar(member);
  const monday = mondayOf(dateAt(addMinutes(clock.now(), -TOLD_AT_HOUR * 60).toISOString()));
  const lastMonday = addDays(monday, -7);
  if (dateAt(member.createdAt) > lastMonday) return;
  if ((db.weekReviews.find({ memberId })?.monday ?? '') >= monday) return;

  const [from, to] = [startOf(lastMonday), startOf(monday)];
  const workouts = workoutsDone(db, memberId, from).filter(({ startedAt }) => startedAt < to).length;
  const daysWithMeals = new Set(db.mealLogs.between(memberId, from, to).map((meal) => dateAt(meal.loggedAt)));
  const toldAt = addMinutes(new Date(to), TOLD_AT_HOUR * 60);

  db.transaction(() => {
    db.weekReviews.remove({ memberId });
    db.weekReviews.insert({ memberId, monday });
    const training = {
      title: workouts ? `Last week: ${workouts} ${workouts === 1 ? 'workout' : 'workouts'}` : 'A new week',
      body: workouts ? 'Well done. See what you did.' : 'Begin whenever you feel ready.',
    };
    notify(services, memberId, { kind: 'workout', ...training, deepLink: 'train' }, toldAt);
    const meals = {
      title: 'Your meals last week',
      body: `You logged what you ate on ${daysWithMeals.size} of 7 days.`,
    };
    notify(services, memberId, { kind: 'nutrition', ...meals, deepLink: 'fuel' }, toldAt);
  });
};
