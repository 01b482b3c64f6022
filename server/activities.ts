import { area } from './frame/area';

export const activities = area('/activities', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('POST', '/');
  notBuilt('GET', '/summary');
  notBuilt('GET', '/:activityId');
  notBuilt('DELETE', '/:activityId');
});
