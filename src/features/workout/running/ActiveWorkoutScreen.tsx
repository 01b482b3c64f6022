import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { workoutQuery } from '../../../api/training/workouts';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { GoesOn } from '../../../ui/screen/pageNews';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { WaitingState } from '../../../ui/screen/WaitingState';
import { RunningWorkout } from './RunningWorkout';

/** The workout itself asks before it is left; as long as it isn't there, there is nothing to ask. */
export function ActiveWorkoutScreen({
  navigation,
  route,
}: NativeStackScreenProps<TrainRoutes, 'ActiveWorkout'>) {
  const { workoutId, sessionId } = route.params;
  const { data: workout, isError, refetch } = useQuery(workoutQuery(workoutId));
  if (workout) {
    return (
      <GoesOn>
        <RunningWorkout workout={workout} sessionId={sessionId} navigation={navigation} />
      </GoesOn>
    );
  }
  return (
    <ScreenContainer onBack={navigation.goBack}>
      <WaitingState failed={isError} onRetry={refetch} />
    </ScreenContainer>
  );
}
