import { useQuery } from '@tanstack/react-query';
import { workoutHistoryQuery } from '../../api/training/workoutHistory';
import { type SetLog, type WorkoutSession, workoutSessionQuery } from '../../api/training/workoutSessions';
import { previousSessionId } from './workoutMaths';

const NO_SETS: SetLog[] = [];

/** All sets of the last time that this workout was done. */
export const usePreviousSets = (workoutId: string, sessionId: string) => {
  const { data: id } = useQuery({
    ...workoutHistoryQuery(),
    // Years of training are not read again for the one session before this.
    staleTime: Number.POSITIVE_INFINITY,
    select: (history: WorkoutSession[]) => previousSessionId(history, workoutId, sessionId),
  });
  const { data } = useQuery({ ...workoutSessionQuery(id ?? ''), enabled: id !== undefined });
  return data?.setLogs ?? NO_SETS;
};
