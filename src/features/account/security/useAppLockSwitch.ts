import { useMutation } from '@tanstack/react-query';
import { useAuth } from '../../../auth/AuthProvider';

/**
 * The switch of the app's lock. One that is on can always be switched off: its member may have removed the fingerprints from
 * the phone since. `explain` gets no failure where the member didn't pass the phone's check.
 */
export const useAppLockSwitch = (explain: (failure?: Error) => void) => {
  const { isBiometricHardwareReady, isBiometricLockEnabled, enableBiometricLock, disableBiometricLock } =
    useAuth();
  const { mutate, isPending } = useMutation({
    mutationFn: async (turnOn: boolean) => {
      if (!turnOn) await disableBiometricLock();
      else if (!(await enableBiometricLock())) explain();
    },
    onError: explain,
  });
  return {
    value: isBiometricLockEnabled,
    disabled: isPending || !(isBiometricHardwareReady || isBiometricLockEnabled),
    onValueChange: (turnOn: boolean) => mutate(turnOn),
  };
};
