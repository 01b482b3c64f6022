import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { type WorkoutSession, workoutHistoryQuery } from '../../../api/training/workoutSessions';
import { sessionInProgress } from '../../../api/trainingToday';
import { usePresentHour, useRedrawEachHour } from '../../../ui/time/usePresentHour';

/** The workout that the member is in, if one runs. */
export const useSessionInProgress = () => {
  const hour = usePresentHour();
  useRedrawEachHour();
  // Picked out within the query: of a long history nothing else draws this tab anew.
  const select = useCallback((history: WorkoutSession[]) => sessionInProgress(history, hour) ?? null, [hour]);
  return useQuery({ ...workoutHistoryQuery(), select }).data ?? null;
};
