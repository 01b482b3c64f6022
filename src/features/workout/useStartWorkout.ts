import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useMutation, useQueryClient } from '@tanstack/react-query';
import type { TrainRoutes } from '../../navigation/tabRoutes';
import { showFailure } from '../../ui/dialogs/showFailure';
import { startWorkout } from './startWorkout';

/**
 * For every screen of the Train tab that starts a workout: opens it, or tells in the words of that screen why
 * it couldn't be started.
 */
export const useStartWorkout = (failure: { title: string; message: string }) => {
  const cache = useQueryClient();
  const { navigate, isFocused } = useNavigation<NavigationProp<TrainRoutes>>();
  const { mutate, isPending } = useMutation({
    mutationFn: (workoutId: string) => startWorkout(cache, workoutId),
    onSuccess: (sessionId, workoutId) => {
      // Whoever has gone elsewhere meanwhile finds it on Today.
      if (isFocused()) navigate('ActiveWorkout', { workoutId, sessionId });
    },
    onError: (error) => showFailure(error, failure.title, failure.message),
  });
  return { start: (workoutId: string) => mutate(workoutId), starting: isPending };
};
