import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { type WorkoutSession, workoutHistoryQuery } from '../../../api/workoutSessions';
import { useLocalDate } from '../../../ui/useLocalDate';
import { sessionInProgressOn } from '../../today/trainingToday';

/** The workout that the member has begun today, if one still runs. */
export const useSessionInProgress = () => {
  const today = useLocalDate();
  // Picked out within the query: of a long history nothing else draws this tab anew.
  const select = useCallback(
    (history: WorkoutSession[]) => sessionInProgressOn(history, today) ?? null,
    [today],
  );
  return useQuery({ ...workoutHistoryQuery(), select }).data ?? null;
};
