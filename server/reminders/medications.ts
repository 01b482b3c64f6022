import { area } from '../frame/area';

export const medications = area('/medications', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('POST', '/');
  notBuilt('PATCH', '/:medicationId');
  notBuilt('DELETE', '/:medicationId');
  notBuilt('GET', '/due');
  notBuilt('GET', '/:medicationId/adherence');
  notBuilt('POST', '/:medicationId/doses');
  notBuilt('DELETE', '/:medicationId/doses');
});
