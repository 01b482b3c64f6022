import type { Tools } from '../frame/area';
import { plannedRest } from './plan/plannedDays';
import { streakOf } from './sessions/sessionFigures';

/** Runs and rides are training, too. The days on which the member's plan of that time let them rest break nothing. */
export const trainingStreak = (tools: Pick<Tools, 'db' | 'member' | 'today'>) => {
  const { db, member, today } = tools;
  const { id: memberId } = member();
  const dates = [...db.workoutSessions.completedDates(memberId), ...db.activities.dates(memberId)].map(
    ({ date }) => date,
  );
  return { dates, ...streakOf(dates, today(member()), plannedRest(tools)) };
};
