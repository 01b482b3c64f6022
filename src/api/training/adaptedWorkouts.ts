import type { QueryClient } from '@tanstack/react-query';
import { EXERCISE_KEY } from './exercises';
import { PLANS_KEY } from './plans';
import { PROGRAM_KEY, programsQuery } from './programs';
import { WORKOUT_SESSION_KEY } from './workoutSessions';
import { trendingWorkoutQuery, WORKOUT_KEY } from './workouts';

/**
 * The server fits planned workouts to the member's place, equipment, time and health: after a change all are others, and so is
 * what is still to come of a running one.
 */
export const ADAPTED_WORKOUT_KEYS = [
  WORKOUT_KEY,
  WORKOUT_SESSION_KEY,
  PLANS_KEY,
  PROGRAM_KEY,
  programsQuery().queryKey,
  trendingWorkoutQuery().queryKey,
  EXERCISE_KEY,
] as const;

export const refreshAdaptedWorkouts = (cache: QueryClient) => {
  for (const queryKey of ADAPTED_WORKOUT_KEYS) void cache.invalidateQueries({ queryKey });
};
