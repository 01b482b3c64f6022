import { area } from './frame/area';

export const foodEstimates = area('/food-estimates', ({ notBuilt }) => {
  notBuilt('POST', '/');
  notBuilt('POST', '/ingredient');
  notBuilt('POST', '/:estimateId/confirm');
});
