import { area } from './frame/area';

export const savedMeals = area('/saved-meals', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('POST', '/');
  notBuilt('DELETE', '/:savedMealId');
});
