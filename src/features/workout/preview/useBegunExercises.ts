import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useRecentWorkouts } from '../../../api/training/workoutHistory';
import { workoutSessionQuery } from '../../../api/training/workoutSessions';
import { sessionInProgress } from '../../../api/trainingToday';
import { usePresentHour } from '../../../ui/time/usePresentHour';
import { useOfflineSets, useQueuedSession } from '../queue/useOfflineSets';
import { begunRows } from '../sessionExercises';

/** Those of the planned exercises that have sets in a workout that runs already: it swaps them no more. */
export const useBegunExercises = (workoutId: string) => {
  const { data: recent } = useRecentWorkouts();
  const hour = usePresentHour();
  const runningId = useMemo(
    () =>
      sessionInProgress(recent?.filter((session) => session.workoutId === workoutId) ?? [], hour)?.id ?? null,
    [recent, workoutId, hour],
  );
  const { data: stored } = useQuery({
    ...workoutSessionQuery(runningId ?? ''),
    enabled: runningId !== null,
  });
  const session = useQueuedSession(stored, useOfflineSets(runningId));
  const begun = session ? begunRows(session) : [];
  const rows = session?.exercises?.filter(({ id }) => begun.includes(id)) ?? [];
  // The same until another exercise begins.
  const ids = rows.map(({ workoutExerciseId }) => workoutExerciseId).join();
  return useMemo(() => new Set(ids.split(',')), [ids]);
};
