import { area } from './frame/area';

export const measurements = area('/measurements', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('POST', '/');
});
