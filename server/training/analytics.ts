import * as v from 'valibot';
import type { AnalyticsRange } from '../../src/api/training/analytics';
import { addDays } from '../../src/lib/dates/calendarDates';
import { area } from '../frame/area';
import { followedPrograms } from './plan/followedPrograms';
import { reachOf, trainingFigures } from './trainingFigures';

const WEEKS: Record<AnalyticsRange, number> = { '1w': 1, '4w': 4, '12w': 12, '26w': 26, '52w': 52 };
/** Everybody has a plan from the start, and many train by routines of their own. */
const UNUSED_AFTER_DAYS = 14;
const query = v.object({ range: v.picklist(Object.keys(WEEKS) as AnalyticsRange[]) });

export const analytics = area('/training/analytics', (tools) => {
  const { get, member, today, db } = tools;

  /** The week of the plan, as Today shows it. Who has none, or is through with it, goes by the calendar. */
  const weekOfPlan = () => {
    const course = followedPrograms(tools).ofPlan()?.course;
    if (!course?.hasWeeks || course.finishedAt) return null;
    const isUsed = (course.lastDoneAt ?? '') >= addDays(today(member()), -UNUSED_AFTER_DAYS);
    const workouts = course.days.filter(({ kind }) => kind === 'workout');
    return {
      planned: workouts.length,
      completed: isUsed ? workouts.filter(({ doneAt }) => doneAt).length : null,
    };
  };

  get('/', { query }, ({ query: { range } }) => {
    const { id: memberId } = member();
    const date = today(member());
    // With some of the day before: where the member was then, a date may have begun earlier than it does here.
    const since = addDays(reachOf(date, WEEKS[range]), -1);
    return trainingFigures({
      today: date,
      count: WEEKS[range],
      work: db.workoutSets.workSince(memberId, since),
      sessions: db.workoutSessions.completedSince(memberId, since).map(({ startedOn }) => startedOn),
      firstDate: db.workoutSessions.firstCompleted(memberId)?.startedOn ?? null,
      weekOfPlan: weekOfPlan(),
      trainingDays: db.trainingPreferences.find({ memberId })?.trainingDays.length ?? 0,
      heaviest: db.workoutSets.heaviest(memberId),
    });
  });
});
