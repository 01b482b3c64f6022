import { area } from './frame/area';

export const mealPlans = area('/nutrition/meal-plans', ({ notBuilt }) => {
  notBuilt('GET', '/current');
  notBuilt('POST', '/generate');
});
