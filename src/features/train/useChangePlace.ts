import { useMutation, useQueryClient } from '@tanstack/react-query';
import { refreshAdaptedWorkouts } from '../../api/adaptedWorkouts';
import { GYM_KEY } from '../../api/gym';
import { extractErrorMessage } from '../../api/http/errors';
import { type EquipmentContext, editOnboardingProfile, ONBOARDING_PROFILE_KEY } from '../../api/onboarding';
import { WORKOUT_SETTINGS_KEY } from '../../api/workoutSettings';
import { showNotice } from '../../ui/dialogs/showNotice';

/** Where the member trains decides about their equipment, and so about every workout. */
export const useChangePlace = (failure: { title: string; message: string }) => {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: (equipmentContext: EquipmentContext) => editOnboardingProfile({ equipmentContext }),
    onSuccess: () => {
      // Each place has its own list of equipment.
      for (const queryKey of [ONBOARDING_PROFILE_KEY, WORKOUT_SETTINGS_KEY, GYM_KEY]) {
        void cache.invalidateQueries({ queryKey });
      }
      refreshAdaptedWorkouts(cache);
    },
    onError: (error) => showNotice(failure.title, extractErrorMessage(error, failure.message)),
  });
};
