import { useQuery } from '@tanstack/react-query';
import { workoutHistoryQuery } from '../../api/training/workoutHistory';
import { type SetLog, type WorkoutSession, workoutSessionQuery } from '../../api/training/workoutSessions';
import { localDateString } from '../../lib/dates/localDate';
import { isBeforeBreak, previousSessionId } from './workoutMaths';

const NO_SETS: SetLog[] = [];

/** Years of training are not read again for the one session before this. */
const knownHistory = () => ({ ...workoutHistoryQuery(), staleTime: Number.POSITIVE_INFINITY });

/** All sets of the last time that this workout was done. */
export const usePreviousSets = (workoutId: string, sessionId: string) => {
  const { data: id } = useQuery({
    ...knownHistory(),
    select: (history: WorkoutSession[]) => previousSessionId(history, workoutId, sessionId),
  });
  const { data } = useQuery({ ...workoutSessionQuery(id ?? ''), enabled: id !== undefined });
  return data?.setLogs ?? NO_SETS;
};

/** Whether those sets are from before a long break. */
export const useIsAfterBreak = (workoutId: string, sessionId: string) => {
  const { data = false } = useQuery({
    ...knownHistory(),
    select: (history: WorkoutSession[]) =>
      isBeforeBreak(history, previousSessionId(history, workoutId, sessionId), localDateString()),
  });
  return data;
};
