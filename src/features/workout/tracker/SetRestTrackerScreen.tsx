import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useState } from 'react';
import { workoutSessionQuery } from '../../../api/training/workoutSessions';
import { workoutQuery } from '../../../api/training/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { askAgain } from '../../../ui/screen/askAgain';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { WaitingState } from '../../../ui/screen/WaitingState';
import { useOfflineSets, useQueuedSession } from '../queue/useOfflineSets';
import { buildSessionExerciseList, exerciseKey, setsOfExercise } from '../sessionExercises';
import { useSwaps } from '../swaps';
import { usePreviousSets } from '../usePreviousSets';
import { SetTracker } from './SetTracker';

type Props = NativeStackScreenProps<TrainRoutes, 'SetRestTracker'>;

/** One exercise of a running workout in every detail: its sets with their effort, kind and notes. */
export function SetRestTrackerScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  const { workoutId, sessionId, exerciseIndex } = route.params;
  const workout = useQuery(workoutQuery(workoutId));
  const stored = useQuery(workoutSessionQuery(sessionId));
  const session = useQueuedSession(stored.data, useOfflineSets(sessionId));
  const swaps = useSwaps(workout.data);
  const previousSets = usePreviousSets(workoutId, sessionId);
  const rows = session?.exercises;
  const exercises = useMemo(
    () => (workout.data ? buildSessionExerciseList(workout.data, { exercises: rows }, swaps) : []),
    [workout.data, rows, swaps],
  );

  // The list may change meanwhile, and the exercise move in it.
  const [key, setKey] = useState<string | null>(null);
  const isRead = workout.data !== undefined && session !== undefined;
  const first = isRead ? exercises[exerciseIndex] : undefined;
  if (key === null && first) setKey(exerciseKey(first));
  const item = isRead ? exercises.find((each) => exerciseKey(each) === key) : undefined;

  const isMissing = isRead && !item && (key !== null || first === undefined);
  useEffect(() => {
    if (isMissing) navigation.goBack();
  }, [isMissing, navigation]);

  const hasFailed = (workout.isError && !workout.data) || (stored.isError && !session);
  if (item && session) {
    return (
      <SetTracker
        sessionId={sessionId}
        item={item}
        sets={setsOfExercise(session.setLogs, item)}
        previousSets={previousSets}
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
      <WaitingState failed={hasFailed} onRetry={askAgain([workout, stored])} />
    </ScreenContainer>
  );
}
