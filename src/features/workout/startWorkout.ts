import type { QueryClient } from '@tanstack/react-query';
import type { Exercise } from '../../api/exercises';
import {
  startWorkoutSession,
  updateSessionExercise,
  type WorkoutSession,
  workoutSessionQuery,
} from '../../api/workoutSessions';
import { offlineSets } from './queue/offlineSets';
import { withQueuedChanges } from './queue/queuedSession';
import { updateCachedSession } from './sessionCache';
import { currentSwaps } from './swaps';

/**
 * The sessions that have been given each swap. Another start of the same session must not undo what the
 * member has changed during the workout.
 */
const sessionsWith = new WeakMap<Exercise, Set<string>>();

/** A session has rows of its own, made from the plan: the swaps chosen before the start are made in them. */
const makeSwaps = async (cache: QueryClient, session: WorkoutSession) => {
  const swaps = currentSwaps(session.workoutId);
  const { setLogs } = withQueuedChanges(session, offlineSets.statusOf(session.id).items);
  for (const row of session.exercises ?? []) {
    const swap = row.workoutExerciseId ? swaps[row.workoutExerciseId] : undefined;
    const hasSets = setLogs.some(({ exerciseId }) => exerciseId === row.exerciseId);
    if (!swap || hasSets || sessionsWith.get(swap)?.has(session.id)) continue;
    const exercises = await updateSessionExercise(session.id, row.id, { exerciseId: swap.id });
    sessionsWith.set(swap, new Set(sessionsWith.get(swap)).add(session.id));
    updateCachedSession(cache, session.id, (cached) => ({ ...cached, exercises }));
  }
};

/** Begins the workout, or goes on with today's, and gives the id of its session. */
export const startWorkout = async (cache: QueryClient, workoutId: string): Promise<string> => {
  const session = await startWorkoutSession(workoutId);
  const { queryKey } = workoutSessionQuery(session.id);
  // The workout can now go on without a network.
  cache.setQueryData(queryKey, session);
  await makeSwaps(cache, session);
  // A set that was on its way to the server at that moment is missing from the answer.
  cache.invalidateQueries({ queryKey });
  return session.id;
};
