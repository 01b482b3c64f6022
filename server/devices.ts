import { area } from './frame/area';

export const devices = area('/devices', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('POST', '/');
  notBuilt('PATCH', '/:deviceId');
  notBuilt('DELETE', '/:deviceId');
});
