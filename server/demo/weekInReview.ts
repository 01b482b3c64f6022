import { memberDays } from '../frame/memberDays';
import { notify } from '../frame/notify';
import type { Life } from './life';

/** Two notices about the seven days before, with what really happened on them. */
export const reviewWeek = ({ phone: { memberId }, services, calendar }: Life, daysAgo: number) => {
  const { db } = services;
  const [from, to] = [calendar.at(daysAgo + 7, 0).toISOString(), calendar.at(daysAgo, 0).toISOString()];
  const workouts = db.workoutSessions
    .completedSince(memberId, from)
    .filter(({ completedAt }) => completedAt < to).length;
  const { dateAt } = memberDays({ tzOffsetMinutes: calendar.offsetMinutes });
  const daysWithMeals = new Set(db.mealLogs.between(memberId, from, to).map((meal) => dateAt(meal.loggedAt)));

  notify(services, memberId, {
    kind: 'workout',
    title: workouts ? `Last week: ${workouts} ${workouts === 1 ? 'workout' : 'workouts'}` : 'A new week',
    body: workouts ? 'Well done. See how your lifts have grown.' : 'One workout is all it takes to be back.',
    deepLink: 'train',
  });
  notify(services, memberId, {
    kind: 'nutrition',
    title: 'Your meals last week',
    body: `You logged what you ate on ${daysWithMeals.size} of 7 days.`,
    deepLink: 'fuel',
  });
};
