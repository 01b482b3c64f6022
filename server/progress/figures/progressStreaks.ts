import type { ProgressStreaks, StreakCategory } from '../../../src/api/progress/progress';
import type { Tools } from '../../frame/area';
import { memberDays } from '../../frame/memberDays';
import { followedPrograms } from '../../training/plan/followedPrograms';
import { streakOf } from '../../training/sessions/sessionFigures';

/** The days on which the member was active since they joined. In training, the plan's days of rest break no streak. */
export const progressStreaks = (tools: Pick<Tools, 'db' | 'clock' | 'member' | 'today'>): ProgressStreaks => {
  const { db, member, today } = tools;
  const { id: memberId } = member();
  const { offset } = memberDays(member());
  const date = today(member());
  const dates: Record<StreakCategory, string[]> = {
    training: [
      ...db.workoutSessions.completedSince(memberId, '').map(({ startedOn }) => startedOn),
      ...db.activities.dates(memberId).map((activity) => activity.date),
    ],
    nutrition: db.mealLogs.dates(offset, memberId).map((meal) => meal.date),
    hydration: db.waterLogs.dates(offset, memberId).map((water) => water.date),
    mindfulness: db.mindfulnessLogs.dates(offset, memberId).map((practice) => practice.date),
  };
  const restsOn = followedPrograms(tools).ofPlan()?.course.restsOn;
  return {
    overall: streakOf(Object.values(dates).flat(), date),
    categories: (Object.keys(dates) as StreakCategory[]).map((category) => ({
      category,
      ...streakOf(dates[category], date, category === 'training' ? restsOn : undefined),
      activeDates: [...new Set(dates[category])].sort(),
    })),
  };
};
