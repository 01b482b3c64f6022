import { area } from './frame/area';

export const nutritionTargets = area('/nutrition/targets', ({ notBuilt }) => {
  notBuilt('GET', '/');
});
