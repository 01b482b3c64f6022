import { useMutation, useMutationState } from '@tanstack/react-query';
import type { ProfileChanges } from '../api/account/account';
import { useAuth } from './AuthProvider';

const CHANGE = ['profile', 'change'];

/**
 * For choices that are saved at a tap. `shown` is the member with the latest taps while saves run, and as the account has
 * them once none does: a failed save then takes back its own choice, and no later one.
 */
export const useProfileChange = (onFailure: (failure: unknown) => void) => {
  const { user, updateProfile } = useAuth();
  const { mutate } = useMutation({ mutationKey: CHANGE, mutationFn: updateProfile, onError: onFailure });
  const running = useMutationState({
    filters: { mutationKey: CHANGE, status: 'pending' },
    select: ({ state }) => state.variables as ProfileChanges,
  });
  const shown: ProfileChanges = Object.assign({}, user, ...running);
  // Of the units, only those that were tapped are sent.
  shown.unitPreferences = Object.assign(
    {},
    user?.unitPreferences,
    ...running.map((each) => each.unitPreferences),
  );
  return {
    shown,
    isSaving: running.length > 0,
    change: (changes: ProfileChanges) => mutate(changes),
  };
};
