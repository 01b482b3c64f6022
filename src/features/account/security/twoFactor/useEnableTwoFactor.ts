import { useMutation } from '@tanstack/react-query';
import { useEffect } from 'react';
import { enableTwoFactor } from '../../../../api/account/twoFactor';
import { isOutcomeUnknown, isRefusal } from '../../../../api/http/errors';
import { useAuth } from '../../../../auth/AuthProvider';

/** Whose answers were lost, the latest last, also when their page has been closed: nothing else tells the recovery codes. */
let unanswered: { code: string; key?: string; memberId?: string }[] = [];

export const useEnableTwoFactor = (onEnabled: (recoveryCodes: string[]) => void) => {
  const { user, refreshUser } = useAuth();
  return useMutation({
    mutationFn: enableTwoFactor,
    onSuccess: ({ recoveryCodes }) => {
      unanswered = [];
      onEnabled(recoveryCodes);
    },
    onError: (failure, { code }) => {
      if (isOutcomeUnknown(failure)) {
        unanswered.push({ code, key: failure.request.key, memberId: user?.id });
      }
    },
    // Also after a failure, since it may be on.
    onSettled: () => {
      refreshUser().catch(() => {});
    },
  });
};

/** For a second factor that is on: where nobody has seen its recovery codes, they are asked for once more. */
export const useUnseenRecoveryCodes = (onFound: (recoveryCodes: string[]) => void) => {
  const { user } = useAuth();
  const { mutate } = useEnableTwoFactor(onFound);
  useEffect(() => {
    const askForLatest = () => {
      const attempt = unanswered.pop();
      if (!attempt || attempt.memberId !== user?.id) return;
      mutate(attempt, {
        // It had never arrived, and its code is old by now.
        onError: (failure) => isRefusal(failure) && askForLatest(),
      });
    };
    askForLatest();
  }, [mutate, user?.id]);
};
