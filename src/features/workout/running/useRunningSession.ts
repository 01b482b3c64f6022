import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { workoutHistoryQuery } from '../../../api/training/workoutHistory';
import {
  liveSessionSummaryQuery,
  type SetLog,
  type WorkoutSession,
  workoutSessionQuery,
} from '../../../api/training/workoutSessions';
import type { WorkoutDetail } from '../../../api/training/workouts';
import { useOfflineSets, useQueuedSession } from '../queue/useOfflineSets';
import { buildSessionExerciseList } from '../sessionExercises';
import { useSwaps } from '../swaps';
import { previousSessionId } from '../workoutMaths';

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

  const { data: previousId } = useQuery({
    ...workoutHistoryQuery(),
    // Years of training are not read again for the one session before this.
    staleTime: Number.POSITIVE_INFINITY,
    select: (history: WorkoutSession[]) => previousSessionId(history, workout.id, sessionId),
  });
  const previous = useQuery({ ...workoutSessionQuery(previousId ?? ''), enabled: previousId !== undefined });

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
    previousSets: previous.data?.setLogs ?? NO_SETS,
    records,
    /** The server has answered, or can't: what there is now will do to go on with. */
    isAnswered: status.loaded && (!stored.isFetching || !status.online),
  };
};
