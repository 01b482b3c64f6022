import { area } from '../frame/area';

export const healthspan = area('/healthspan', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('PUT', '/answers');
  notBuilt('GET', '/readings');
  notBuilt('POST', '/readings');
  notBuilt('GET', '/trends');
});
