import * as v from 'valibot';
import type { AnalyticsRange } from '../../src/api/training/analytics';
import { addDays } from '../../src/lib/dates/calendarDates';
import { area } from '../frame/area';
import { reachOf, trainingFigures } from './trainingFigures';

const WEEKS: Record<AnalyticsRange, number> = { '1w': 1, '4w': 4, '12w': 12, '26w': 26, '52w': 52 };
const query = v.object({ range: v.picklist(Object.keys(WEEKS) as AnalyticsRange[]) });

export const analytics = area('/training/analytics', ({ get, member, today, db }) => {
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
      trainingDays: db.trainingPreferences.find({ memberId })?.trainingDays.length ?? 0,
      heaviest: db.workoutSets.heaviest(memberId),
    });
  });
});
