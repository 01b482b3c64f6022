import type { ProgressStreaks, StreakCategory } from '../../../src/api/progress/progress';
import type { Tools } from '../../frame/area';
import { memberCalendar } from '../../frame/memberCalendar';
import { streakOf } from '../../training/sessions/sessionFigures';
import { trainingStreak } from '../../training/trainingStreak';

/** The days on which the member was active since they joined. */
export const progressStreaks = (tools: Pick<Tools, 'db' | 'member' | 'today'>): ProgressStreaks => {
  const { db, member, today } = tools;
  const { id: memberId } = member();
  const { offset } = memberCalendar(member());
  const date = today(member());
  const { dates: trainedOn, ...training } = trainingStreak(tools);
  const dates: Record<StreakCategory, string[]> = {
    training: trainedOn,
    nutrition: db.mealLogs.dates(offset, memberId).map((meal) => meal.date),
    hydration: db.waterLogs.dates(offset, memberId).map((water) => water.date),
    mindfulness: db.mindfulnessLogs.dates(offset, memberId).map((practice) => practice.date),
  };
  return {
    overall: streakOf(Object.values(dates).flat(), date),
    categories: (Object.keys(dates) as StreakCategory[]).map((category) => ({
      category,
      ...(category === 'training' ? training : streakOf(dates[category], date)),
      activeDates: [...new Set(dates[category])].sort(),
    })),
  };
};
