import { area } from './frame/area';

export const mealLogs = area('/meal-logs', ({ notBuilt }) => {
  notBuilt('GET', '/today');
  notBuilt('POST', '/');
  notBuilt('PATCH', '/:mealLogId');
  notBuilt('DELETE', '/:mealLogId');
  notBuilt('GET', '/recent-foods');
});
