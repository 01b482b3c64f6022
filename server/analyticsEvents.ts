import * as v from 'valibot';
import { area } from './frame/area';

const names = v.object({ name: v.pipe(v.string(), v.nonEmpty()) });

export const analyticsEvents = area('/analytics-events', ({ post }) => {
  // Nobody evaluates them here, so nothing is kept of what a member does.
  post('/', { body: names }, () => undefined);
});
