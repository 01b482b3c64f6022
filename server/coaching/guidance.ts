import { area } from '../frame/area';

export const guidance = area('/coaching/guidance-requests', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('POST', '/');
  notBuilt('POST', '/:requestId/cancel');
});
