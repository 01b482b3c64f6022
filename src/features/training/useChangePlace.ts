import { useMutation, useQueryClient } from '@tanstack/react-query';
import {
  type EquipmentContext,
  editOnboardingProfile,
  ONBOARDING_PROFILE_KEY,
} from '../../api/account/onboarding';
import { refreshAdaptedWorkouts } from '../../api/training/adaptedWorkouts';
import { GYM_KEY } from '../../api/training/gym';
import { WORKOUT_SETTINGS_KEY } from '../../api/training/workoutSettings';
import { showFailure } from '../../ui/dialogs/showFailure';
import { forgetSwaps } from '../workout/swaps';

/** Where the member trains decides about their equipment, and so about every workout. */
export const useChangePlace = (failure: { title: string; message: string }) => {
  const cache = useQueryClient();
  // Each place has its own list of equipment.
  const readAgain = async () => {
    refreshAdaptedWorkouts(cache);
    await Promise.all(
      [ONBOARDING_PROFILE_KEY, WORKOUT_SETTINGS_KEY, GYM_KEY].map((queryKey) =>
        cache.invalidateQueries({ queryKey }),
      ),
    );
  };
  return useMutation({
    mutationFn: (equipmentContext: EquipmentContext) => editOnboardingProfile({ equipmentContext }),
    // The change is under way until the pages show the new place: before, they offer it once more.
    onSuccess: () => {
      forgetSwaps();
      return readAgain();
    },
    onError: (error) => {
      // Perhaps only the answer was lost.
      void readAgain();
      showFailure(error, failure.title, failure.message);
    },
  });
};
