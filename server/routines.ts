import { area } from './frame/area';

export const routines = area('/routines', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('POST', '/');
  notBuilt('GET', '/:routineId');
  notBuilt('PATCH', '/:routineId');
  notBuilt('DELETE', '/:routineId');
  notBuilt('POST', '/:routineId/start');
});
