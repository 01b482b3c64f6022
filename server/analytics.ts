import * as v from 'valibot';
import type { AnalyticsRange } from '../src/api/analytics';
import { area } from './frame/area';
import { memberDays } from './frame/memberDays';
import { reachOf, trainingFigures } from './training/trainingFigures';

const WEEKS: Record<AnalyticsRange, number> = { '1w': 1, '4w': 4, '12w': 12, '26w': 26, '52w': 52 };
const query = v.object({ range: v.picklist(Object.keys(WEEKS) as AnalyticsRange[]) });

export const analytics = area('/training/analytics', ({ get, member, today, db }) => {
  get('/', { query }, ({ query: { range } }) => {
    const { id: memberId } = member();
    const { dateAt, startOf } = memberDays(member());
    const date = today(member());
    const since = startOf(reachOf(date, WEEKS[range]));
    const first = db.workoutSessions.firstCompleted(memberId);
    return trainingFigures({
      today: date,
      count: WEEKS[range],
      work: db.workoutSets
        .workSince(memberId, since)
        .map(({ startedAt, ...work }) => ({ ...work, date: dateAt(startedAt) })),
      sessions: db.workoutSessions.completedSince(memberId, since).map(({ startedAt }) => dateAt(startedAt)),
      firstDate: first?.startedAt ? dateAt(first.startedAt) : null,
      trainingDays: db.trainingPreferences.find({ memberId })?.trainingDays.length ?? 0,
      heaviest: db.workoutSets.heaviest(memberId),
    });
  });
});
