import type { QueryClient } from '@tanstack/react-query';
import { PLANS_KEY } from './plans';
import { PROGRAM_KEY } from './programs';
import { WORKOUT_KEY } from './workouts';

/** The server fits planned workouts to the member's place, equipment and time: after a change all are others. */
export const refreshAdaptedWorkouts = (cache: QueryClient) => {
  for (const queryKey of [WORKOUT_KEY, PLANS_KEY, PROGRAM_KEY]) void cache.invalidateQueries({ queryKey });
};
