import { type AuthResponse, logoutRequest, type SignedInResponse } from '../api/account/auth';
import { createSerialQueue } from '../lib/createSerialQueue';

/**
 * Whoever gave up waiting and signed in as somebody else must not end up in the first account after all, nor with the
 * name of one and the tokens of the other: only the latest sign-in counts, and one `enter` follows the other.
 */
export const createSignIn = (
  enter: (answer: SignedInResponse, refuseIfGivenUp: () => void) => Promise<void>,
) => {
  let latest = 0;
  const enqueue = createSerialQueue();

  return async (request: Promise<AuthResponse>) => {
    latest += 1;
    const own = latest;
    const refuseIfGivenUp = () => {
      if (own !== latest) throw new Error('Another sign-in has begun since');
    };
    const answer = await request;
    if (answer.twoFactorRequired) {
      refuseIfGivenUp();
      return answer;
    }
    try {
      await enqueue(() => enter(answer, refuseIfGivenUp));
    } catch (failure) {
      // Nobody will ever use this session, and the member would find it among their phones.
      logoutRequest(answer.tokens.refreshToken).catch(() => {});
      throw failure;
    }
    return { twoFactorRequired: false } as const;
  };
};
