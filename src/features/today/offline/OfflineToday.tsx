import { useNavigation } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { nextWorkoutQuery } from '../../../api/training/plans';
import { workoutSessionQuery } from '../../../api/training/workoutSessions';
import { workoutQuery } from '../../../api/training/workouts';
import { openInTab } from '../../../navigation/openInTab';
import { network } from '../../../platform/network';
import { useRedrawEachHour } from '../../../ui/time/usePresentHour';
import { useTrainingToday } from '../../suggestions/useTrainingToday';
import { useOfflineSets } from '../../workout/queue/useOfflineSets';
import { TodayOfflineView } from './TodayOfflineView';

/** Offers only what the phone itself holds. */
export function OfflineToday() {
  useRedrawEachHour();
  const cache = useQueryClient();
  const { dispatch } = useNavigation();
  const { waiting } = useOfflineSets();
  const [retrying, setRetrying] = useState(false);
  const { today } = useTrainingToday();
  const session = today?.form === 'continue' ? today.session : undefined;
  const next = useQuery(nextWorkoutQuery());
  const workout = next.data?.workout ?? null;
  const detail = useQuery({ ...workoutQuery(workout?.id ?? ''), enabled: workout !== null });

  const isSaved = (queryKey: readonly unknown[]) => cache.getQueryData(queryKey) !== undefined;
  const started = session && cache.getQueryData(workoutSessionQuery(session.id).queryKey);
  const canResume = started && isSaved(workoutQuery(session.workoutId).queryKey);

  const tryReconnect = async () => {
    setRetrying(true);
    try {
      await network.recheck();
      await cache.invalidateQueries();
    } finally {
      setRetrying(false);
    }
  };

  return (
    <TodayOfflineView
      lastSyncedAt={next.dataUpdatedAt}
      workout={workout}
      detail={detail.data}
      savedAt={detail.dataUpdatedAt}
      retrying={retrying}
      onRetry={tryReconnect}
      onOpen={() => {
        if (workout) dispatch(openInTab('Train', 'WorkoutDetail', { workoutId: workout.id }));
      }}
      waitingSets={waiting}
      resume={
        canResume
          ? {
              workoutName: session.workoutName,
              // The history is as old as the start.
              setsLogged: started.setLogs.length,
              onPress: () =>
                dispatch(
                  openInTab('Train', 'ActiveWorkout', {
                    workoutId: session.workoutId,
                    sessionId: session.id,
                  }),
                ),
            }
          : null
      }
    />
  );
}
