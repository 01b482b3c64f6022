import { area } from './frame/area';

export const nutritionSummary = area('/nutrition', ({ notBuilt }) => {
  notBuilt('GET', '/summary');
  notBuilt('GET', '/calendar');
});
