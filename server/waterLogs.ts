import { area } from './frame/area';

export const waterLogs = area('/water-logs', ({ notBuilt }) => {
  notBuilt('GET', '/today');
  notBuilt('POST', '/');
});
