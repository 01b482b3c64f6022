import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { type WorkoutSession, workoutHistoryQuery } from '../../../api/workoutSessions';
import { useLocalDate } from '../../../ui/useLocalDate';
import { sessionToResume } from '../../today/next/trainingToday';

/** The workout that the member can go on with, if one still runs. */
export const useSessionInProgress = () => {
  const today = useLocalDate();
  // Picked out within the query: of a long history nothing else draws this tab anew.
  const select = useCallback((history: WorkoutSession[]) => sessionToResume(history, today) ?? null, [today]);
  return useQuery({ ...workoutHistoryQuery(), select }).data ?? null;
};
