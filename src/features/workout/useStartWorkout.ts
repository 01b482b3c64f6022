import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { extractErrorMessage } from '../../api/http/errors';
import type { TrainRoutes } from '../../navigation/tabRoutes';
import { showNotice } from '../../ui/dialogs/showNotice';
import { startWorkout } from './startWorkout';

/**
 * For every screen of the Train tab that starts a workout: opens it, or tells in the words of that screen why
 * it couldn't be started.
 */
export const useStartWorkout = (failure: { title: string; message: string }) => {
  const cache = useQueryClient();
  const { navigate, isFocused } = useNavigation<NavigationProp<TrainRoutes>>();
  const [starting, setStarting] = useState(false);

  const start = async (workoutId: string) => {
    setStarting(true);
    try {
      const sessionId = await startWorkout(cache, workoutId);
      // Whoever has gone elsewhere meanwhile finds it on Today.
      if (isFocused()) navigate('ActiveWorkout', { workoutId, sessionId });
    } catch (error) {
      showNotice(failure.title, extractErrorMessage(error, failure.message));
    } finally {
      setStarting(false);
    }
  };
  return { start, starting };
};
