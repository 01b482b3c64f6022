import { area } from './frame/area';

export const deviceSync = area('/devices', ({ notBuilt }) => {
  notBuilt('POST', '/:deviceId/sync');
  notBuilt('GET', '/sync-status');
  notBuilt('GET', '/streams');
  notBuilt('GET', '/workouts');
});
