import { area } from '../frame/area';

export const progress = area('/progress', ({ notBuilt }) => {
  notBuilt('GET', '/overview');
  notBuilt('GET', '/streaks');
  notBuilt('GET', '/composition');
  notBuilt('GET', '/insights');
});
