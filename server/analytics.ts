import { area } from './frame/area';

export const analytics = area('/training/analytics', ({ notBuilt }) => {
  notBuilt('GET', '/');
});
