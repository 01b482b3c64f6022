import { area } from './frame/area';

export const mindfulnessLogs = area('/mindfulness-logs', ({ notBuilt }) => {
  notBuilt('GET', '/today');
  notBuilt('POST', '/');
});
