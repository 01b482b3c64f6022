import { area } from './frame/area';

export const gym = area('/gym', ({ notBuilt }) => {
  notBuilt('GET', '/me');
  notBuilt('GET', '/workout/today');
});
