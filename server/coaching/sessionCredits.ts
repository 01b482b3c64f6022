import { area } from '../frame/area';

export const sessionCredits = area('/coaching/credits', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('GET', '/history');
});
