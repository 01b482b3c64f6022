import { area } from './frame/area';

export const programs = area('/programs', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('GET', '/mine');
  notBuilt('GET', '/:programId');
  notBuilt('GET', '/:programId/progress');
  notBuilt('POST', '/:programId/stop');
});
