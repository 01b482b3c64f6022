import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { workoutSessionQuery } from '../../api/workoutSessions';
import { workoutQuery } from '../../api/workouts';
import { openInTab } from '../../navigation/openInTab';
import { network } from '../../platform/network';
import { useOffline } from '../../ui/screen/useOffline';
import { PlanProposalCard } from '../coach-plan/PlanProposalCard';
import { useOfflineSets } from '../workout/queue/useOfflineSets';
import { LaterTodayCard } from './LaterTodayCard';
import { NextActionCard } from './NextActionCard';
import { TodayHeader } from './TodayHeader';
import { TodayLoadingView } from './TodayLoadingView';
import { TodayOfflineView } from './TodayOfflineView';
import { TodayShell } from './TodayShell';
import { type Today, useToday } from './useToday';
import { useTodayRefresh } from './useTodayRefresh';
import { WeekPlanButton } from './WeekPlanButton';

/** What the member opens every morning: the next thing to do, with or without a network. */
export function TodayScreen() {
  const today = useToday();
  const offline = useOffline();
  const { dispatch } = useNavigation();
  useTodayRefresh(offline);

  if (offline) return <OfflineToday today={today} />;
  if (today.isFirstLoad) return <TodayLoadingView greeting={today.greeting} firstName={today.firstName} />;
  return (
    <TodayShell>
      {/* Every card decides by itself whether it shows; one that doesn't leaves no gap. */}
      <TodayHeader today={today} />
      <PlanProposalCard
        onViewProgramme={(programId) => dispatch(openInTab('Train', 'ProgramDetail', { programId }))}
      />
      <WeekPlanButton today={today} />
      <NextActionCard today={today} />
      <LaterTodayCard today={today} />
    </TodayShell>
  );
}

/** Offers only what the phone itself holds. */
function OfflineToday({ today }: { today: Today }) {
  const cache = useQueryClient();
  const { dispatch } = useNavigation();
  const { waiting } = useOfflineSets();
  const [retrying, setRetrying] = useState(false);
  const { sessionInProgressToday: session } = today;
  const workout = today.nextWorkout?.workout ?? null;

  const isSaved = (queryKey: readonly unknown[]) => cache.getQueryData(queryKey) !== undefined;
  const canResume =
    session &&
    isSaved(workoutSessionQuery(session.id).queryKey) &&
    isSaved(workoutQuery(session.workoutId).queryKey);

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
      greeting={today.greeting}
      firstName={today.firstName}
      lastSyncedAt={today.nextWorkoutSyncedAt}
      workout={workout}
      detail={today.workoutDetail}
      savedAt={today.workoutSavedAt}
      retrying={retrying}
      onRetry={tryReconnect}
      onStart={() => {
        if (workout) dispatch(openInTab('Train', 'WorkoutDetail', { workoutId: workout.id }));
      }}
      waitingSets={waiting}
      resume={
        canResume
          ? {
              workoutName: session.workoutName,
              setsLogged: session.totalSets,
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
