import { area } from './frame/area';

export const healthMetrics = area('/recovery', ({ notBuilt }) => {
  notBuilt('GET', '/health');
  notBuilt('GET', '/metrics/:metric');
});
