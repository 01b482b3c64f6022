import { area } from './frame/area';

export const exercises = area('/exercises', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('GET', '/:exerciseId');
});
