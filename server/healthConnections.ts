import { area } from './frame/area';

export const healthConnections = area('/health-connections', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('POST', '/');
  notBuilt('DELETE', '/:connectionId');
});
