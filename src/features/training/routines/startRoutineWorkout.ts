import type { QueryClient } from '@tanstack/react-query';
import { startRoutine } from '../../../api/training/routines';
import { workoutQuery } from '../../../api/training/workouts';
import { startWorkout } from '../../workout/startWorkout';

/** Begins a workout from the routine, or goes on with today's. */
export const startRoutineWorkout = async (cache: QueryClient, routineId: string) => {
  const started = await startRoutine(routineId);
  // The phone may have read its workout before the routine was changed.
  cache.invalidateQueries({ queryKey: workoutQuery(started.workoutId).queryKey });
  // Keeps the session on the phone, as that of every workout. Without it, the workout itself asks for it.
  await startWorkout(cache, started.workoutId).catch(() => {});
  return started;
};
