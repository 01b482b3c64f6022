import { area } from '../frame/area';

export const checkIns = area('/check-ins', ({ notBuilt }) => {
  notBuilt('GET', '/status');
  notBuilt('GET', '/');
  notBuilt('POST', '/');
});
