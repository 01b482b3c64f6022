import { area } from './frame/area';

export const workouts = area('/workouts', ({ notBuilt }) => {
  notBuilt('GET', '/trending');
  notBuilt('GET', '/:workoutId');
});
