import { area } from '../frame/area';

export const messages = area('/coaching/conversations', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('GET', '/:professionalId');
  notBuilt('POST', '/:professionalId');
  notBuilt('POST', '/:professionalId/report');
  notBuilt('POST', '/:professionalId/block');
  notBuilt('DELETE', '/:professionalId/block');
});
