import type { QueryClient } from '@tanstack/react-query';
import { PLANS_KEY } from './plans';
import { PROGRAM_KEY } from './programs';
import { WORKOUT_KEY } from './workouts';

/** The server fits planned workouts to the member's place, equipment, time and health: after a change all are others. */
export const ADAPTED_WORKOUT_KEYS = [WORKOUT_KEY, PLANS_KEY, PROGRAM_KEY] as const;

export const refreshAdaptedWorkouts = (cache: QueryClient) => {
  for (const queryKey of ADAPTED_WORKOUT_KEYS) void cache.invalidateQueries({ queryKey });
};
