import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import {
  liveSessionSummaryQuery,
  type SetLog,
  workoutSessionQuery,
} from '../../../api/training/workoutSessions';
import type { WorkoutDetail } from '../../../api/training/workouts';
import { useOfflineSets, useQueuedSession } from '../queue/useOfflineSets';
import { buildSessionExerciseList } from '../sessionExercises';
import { useSwaps } from '../swaps';
import { usePreviousSets } from '../usePreviousSets';

const NO_SETS: SetLog[] = [];
const RETRY_MS = 5000;

/** A workout that the member is doing, as it stands on this phone. */
export const useRunningSession = (workout: WorkoutDetail, sessionId: string) => {
  const stored = useQuery({
    ...workoutSessionQuery(sessionId),
    // Nothing can be logged without it, and its list may have changed without the phone having heard of it.
    refetchInterval: ({ state }) => (state.data && !state.isInvalidated ? false : RETRY_MS),
  });
  const status = useOfflineSets(sessionId);
  const session = useQueuedSession(stored.data, status);

  // A logged set must not build the list anew.
  const rows = session?.exercises;
  const swaps = useSwaps(workout);
  const exercises = useMemo(
    () => buildSessionExerciseList(workout, { exercises: rows }, swaps),
    [workout, rows, swaps],
  );

  const previousSets = usePreviousSets(workout.id, sessionId);
  const sets = session?.setLogs ?? NO_SETS;
  const { data: records } = useQuery({
    ...liveSessionSummaryQuery(sessionId),
    select: ({ newPersonalRecords }) => newPersonalRecords,
    // Records come with what the server has. After the first set on its way, another question would follow in a moment.
    enabled: ({ state }) =>
      Boolean(stored.data?.setLogs?.length) && (state.data !== undefined || !status.syncing),
  });

  return {
    /** Absent until it has been read. */
    session,
    exercises,
    sets,
    previousSets,
    records,
    /** The server has answered, or can't: what there is now will do to go on with. */
    isAnswered: status.loaded && (!stored.isFetching || !status.online),
  };
};
