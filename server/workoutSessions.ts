import { area } from './frame/area';

export const workoutSessions = area('/workout-sessions', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('GET', '/:sessionId');
  notBuilt('POST', '/:sessionId/complete');
  notBuilt('POST', '/:sessionId/abandon');
  notBuilt('GET', '/:sessionId/summary');
  notBuilt('PATCH', '/:sessionId/feel');
  notBuilt('POST', '/:sessionId/sets');
  notBuilt('PATCH', '/:sessionId/sets/:setId');
  notBuilt('DELETE', '/:sessionId/sets/:setId');
  notBuilt('PATCH', '/:sessionId/progress');
  notBuilt('POST', '/:sessionId/exercises');
  notBuilt('PATCH', '/:sessionId/exercises/:sessionExerciseId');
  notBuilt('DELETE', '/:sessionId/exercises/:sessionExerciseId');
});

export const workoutSessionStart = area('/workouts', ({ notBuilt }) => {
  notBuilt('POST', '/:workoutId/sessions');
});
