import { area } from '../frame/area';
import { bodyComposition } from './figures/bodyComposition';
import { progressOverview } from './figures/progressOverview';
import { progressStreaks } from './figures/progressStreaks';
import { progressInsights } from './insights/progressInsights';

export const progress = area('/progress', (tools) => {
  const { get, member, today, db } = tools;
  get('/overview', () => progressOverview(db, member(), today(member())));
  get('/streaks', () => progressStreaks(tools));
  get('/composition', () => bodyComposition(db, member(), today(member())));
  get('/insights', () => progressInsights({ db, member: member(), today: today(member()) }));
});
