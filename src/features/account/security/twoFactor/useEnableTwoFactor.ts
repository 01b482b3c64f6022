import { useMutation } from '@tanstack/react-query';
import { useEffect } from 'react';
import { enableTwoFactor } from '../../../../api/account/twoFactor';
import { isOutcomeUnknown } from '../../../../api/http/errors';
import { useAuth } from '../../../../auth/AuthProvider';

type Attempt = { code: string; key?: string };

/** Whose answer was lost, also when its page has been closed: nothing else tells the recovery codes. */
let unanswered: (Attempt & { memberId?: string }) | null = null;

export const useEnableTwoFactor = (onEnabled: (recoveryCodes: string[]) => void) => {
  const { user, refreshUser } = useAuth();
  return useMutation({
    mutationFn: (attempt: Attempt) => enableTwoFactor(attempt),
    onSuccess: ({ recoveryCodes }) => {
      unanswered = null;
      onEnabled(recoveryCodes);
    },
    onError: (failure, { code }) => {
      if (isOutcomeUnknown(failure)) unanswered = { code, key: failure.request.key, memberId: user?.id };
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
    const attempt = unanswered;
    unanswered = null;
    if (attempt && attempt.memberId === user?.id) mutate(attempt);
  }, [mutate, user?.id]);
};
