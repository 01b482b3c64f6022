import { area } from './frame/area';

export const recovery = area('/recovery', ({ notBuilt }) => {
  notBuilt('GET', '/readiness');
  notBuilt('GET', '/summary');
  notBuilt('GET', '/trends');
  notBuilt('GET', '/');
  notBuilt('PUT', '/');
});
