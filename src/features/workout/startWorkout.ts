import type { QueryClient } from '@tanstack/react-query';
import { isRefusal } from '../../api/http/errors';
import { refreshFollowedPrograms } from '../../api/training/programs';
import { changeHistory, workoutHistoryQuery } from '../../api/training/workoutHistory';
import {
  startWorkoutSession,
  updateSessionExercise,
  type WorkoutSession,
  workoutSessionQuery,
} from '../../api/training/workoutSessions';
import { offlineSets } from './queue/offlineSets';
import { withQueuedChanges } from './queue/queuedSession';
import { updateCachedSession } from './sessionCache';
import { begunRows } from './sessionExercises';
import { chosenSwaps, isSwapMade, noteSwapMade, setSwap } from './swaps';

/** The swaps chosen before the start are made in the session. Another start must not make them again. */
const makeSwaps = async (cache: QueryClient, session: WorkoutSession, isNew: boolean) => {
  const swapOf = (row: string) => chosenSwaps(session.workoutId)[row];
  let rows = session.exercises ?? [];
  const begun = begunRows(withQueuedChanges(session, offlineSets.statusOf(session.id).items));
  for (const { id, workoutExerciseId, exercise } of rows) {
    const swap = workoutExerciseId && swapOf(workoutExerciseId);
    if (!swap || isSwapMade(session.id, workoutExerciseId)) continue;
    if (begun.includes(id)) continue;
    // What has just begun is as the server plans it now; the phone's copy of the plan may be older.
    if (isNew && exercise.id !== swap.insteadOf) {
      setSwap(session.workoutId, { id: workoutExerciseId, exercise });
      continue;
    }
    // The plan may have come to hold it itself. The server would refuse it, and with it every start.
    if (rows.some((row) => row.id !== id && row.exerciseId === swap.exercise.id)) continue;
    const exercises = await updateSessionExercise(session.id, id, { exerciseId: swap.exercise.id });
    // The member may have chosen another one in the meantime.
    if (swapOf(workoutExerciseId) === swap) noteSwapMade(session.id, workoutExerciseId);
    rows = exercises;
    updateCachedSession(cache, session.id, (cached) => ({ ...cached, exercises }));
  }
};

/** Without a network, the saved history is where Today finds the workout to go on with. */
const addToHistory = (cache: QueryClient, { exercises, ...session }: WorkoutSession) =>
  changeHistory(cache, (history) => [session, ...history.filter(({ id }) => id !== session.id)]);

/** Begins the workout, or goes on with today's, and gives the id of its session. */
export const startWorkout = async (cache: QueryClient, workoutId: string): Promise<string> => {
  const askedAt = Date.now();
  const hadWaitingSets = offlineSets.waitingFor() > 0;
  const session = await startWorkoutSession(workoutId).catch((failure) => {
    // If only the answer was lost, there is a workout to go on with by now.
    if (!isRefusal(failure)) cache.invalidateQueries({ queryKey: workoutHistoryQuery().queryKey });
    throw failure;
  });
  const { queryKey } = workoutSessionQuery(session.id);
  const isNew = cache.getQueryData(queryKey) === undefined;
  // A set that the server took in the meantime is in the phone's copy, and may be missing from the answer.
  const isOvertaken = (cache.getQueryState(queryKey)?.dataUpdatedAt ?? 0) >= askedAt;
  // The workout can now go on without a network.
  if (!isOvertaken) cache.setQueryData(queryKey, session);
  addToHistory(cache, session);
  await makeSwaps(cache, session, isNew);
  if (isOvertaken || hadWaitingSets) cache.invalidateQueries({ queryKey });
  // Whoever starts a workout follows its programme from now on.
  if (session.programName) refreshFollowedPrograms(cache);
  return session.id;
};
