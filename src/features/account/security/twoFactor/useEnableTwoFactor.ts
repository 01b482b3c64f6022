import { useMutation } from '@tanstack/react-query';
import { useRef } from 'react';
import { enableTwoFactor } from '../../../../api/account/twoFactor';
import { isOutcomeUnknown, reuseKeyOnRetry } from '../../../../api/http/errors';
import { useAuth } from '../../../../auth/AuthProvider';
import { profileInTime } from '../../../../auth/sessionRequests';

type Ends = { onEnabled: (recoveryCodes: string[]) => void; onCancel: () => void };

/**
 * Switches the second factor on, or leaves it. Where only the answer was lost it is on, and nobody has seen the recovery codes:
 * whoever cancels then is shown them first.
 */
export const useEnableTwoFactor = ({ onEnabled, onCancel }: Ends) => {
  const { refreshUser } = useAuth();
  /** The code whose answer was lost, whatever the member has typed since. */
  const unanswered = useRef<string | null>(null);

  const enabling = useMutation({
    mutationFn: (code: string) => reuseKeyOnRetry(() => enableTwoFactor({ code })),
    onSuccess: ({ recoveryCodes }) => onEnabled(recoveryCodes),
    onError: (failure, code) => {
      if (isOutcomeUnknown(failure)) unanswered.current = code;
    },
    // Also after a failure, since it may be on.
    onSettled: () => {
      refreshUser().catch(() => {});
    },
  });

  const cancelling = useMutation({
    mutationFn: async () => {
      const code = unanswered.current;
      unanswered.current = null;
      return code !== null && (await profileInTime()).user.twoFactorEnabled ? code : null;
    },
    onSuccess: (code) => (code === null ? onCancel() : enabling.mutate(code)),
    onError: onCancel,
  });

  return {
    enable: enabling.mutate,
    isEnabling: enabling.isPending,
    error: enabling.error,
    cancel: () => cancelling.mutate(),
    isCancelling: cancelling.isPending,
  };
};
