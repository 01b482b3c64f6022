import { area } from '../frame/area';

export const timeline = area('/timeline', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('GET', '/summary');
  notBuilt('GET', '/months/:year/:month');
  notBuilt('GET', '/report');
});
