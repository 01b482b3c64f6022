import * as v from 'valibot';
import { area } from '../frame/area';
import { text } from '../frame/schemas';

const names = v.object({ name: v.pipe(text(200), v.nonEmpty()) });

export const analyticsEvents = area('/analytics-events', ({ post }) => {
  // Nobody evaluates them here, so nothing is kept of what a member does.
  post('/', { body: names }, () => undefined);
});
