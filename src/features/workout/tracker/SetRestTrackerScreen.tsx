import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useState } from 'react';
import { workoutSessionQuery } from '../../../api/workoutSessions';
import { workoutQuery } from '../../../api/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { setLogsFor } from '../queue/queuedSession';
import { useOfflineSets, useQueuedSession } from '../queue/useOfflineSets';
import { buildSessionExerciseList } from '../sessionExercises';
import { useSwaps } from '../swaps';
import { SetTracker } from './SetTracker';

type Props = NativeStackScreenProps<TrainRoutes, 'SetRestTracker'>;

/** One exercise of a running workout in every detail: its sets with their effort, kind and notes. */
export function SetRestTrackerScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  const { workoutId, sessionId, exerciseIndex } = route.params;
  const workout = useQuery(workoutQuery(workoutId));
  const stored = useQuery(workoutSessionQuery(sessionId));
  const session = useQueuedSession(stored.data, useOfflineSets(sessionId));
  const swaps = useSwaps(workoutId);
  const rows = session?.exercises;
  const exercises = useMemo(
    () => (workout.data ? buildSessionExerciseList(workout.data, { exercises: rows }, swaps) : []),
    [workout.data, rows, swaps],
  );

  // The list may change meanwhile, and the exercise move in it.
  const [exerciseId, setExerciseId] = useState<string | null>(null);
  const isRead = workout.data !== undefined && session !== undefined;
  const first = isRead ? exercises[exerciseIndex]?.exercise.id : undefined;
  if (exerciseId === null && first !== undefined) setExerciseId(first);
  const item = isRead ? exercises.find(({ exercise }) => exercise.id === exerciseId) : undefined;

  const isMissing = isRead && !item && (exerciseId !== null || first === undefined);
  useEffect(() => {
    if (isMissing) navigation.goBack();
  }, [isMissing, navigation]);

  const hasFailed = (workout.isError && !workout.data) || (stored.isError && !session);
  if (item && session) {
    return (
      <SetTracker
        sessionId={sessionId}
        item={item}
        sets={setLogsFor(session.setLogs, item.exercise.id)}
        onBack={navigation.goBack}
      />
    );
  }
  return (
    <ScreenContainer
      onBack={navigation.goBack}
      backLabel={translate('ui.train.setRestTracker.backA11y')}
      edges={['top', 'bottom']}
    >
      {hasFailed ? (
        <ErrorState
          onRetry={() => {
            workout.refetch();
            stored.refetch();
          }}
        />
      ) : (
        <PageSpinner belowHeader />
      )}
    </ScreenContainer>
  );
}
