import { area } from '../frame/area';

export const professionals = area('/coaching/professionals', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('GET', '/:professionalId');
  notBuilt('GET', '/:professionalId/photo');
  notBuilt('GET', '/:professionalId/availability');
});
