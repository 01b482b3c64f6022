import { area } from './frame/area';

export const workoutSettings = area('/users/me', ({ notBuilt }) => {
  notBuilt('GET', '/workout-settings');
  notBuilt('PATCH', '/workout-settings');
  notBuilt('GET', '/exercise-rest');
  notBuilt('PUT', '/exercise-rest/:exerciseId');
  notBuilt('DELETE', '/exercise-rest/:exerciseId');
});
