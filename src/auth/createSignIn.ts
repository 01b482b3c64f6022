import type { AuthResponse, SignedInResponse } from '../api/account/auth';
import { endUnused } from './sessionRequests';

const ignore = () => undefined;

/**
 * Whoever gave up waiting and signed in as somebody else must not end up in the first account after all, nor with the
 * name of one and the tokens of the other: only the latest sign-in counts, and one `enter` follows the other.
 */
export const createSignIn = (
  enter: (answer: SignedInResponse, refuseIfGivenUp: () => void) => Promise<void>,
) => {
  let latest = 0;
  let entering: Promise<void> = Promise.resolve();

  return async (request: Promise<AuthResponse>): Promise<AuthResponse> => {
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
    entering = entering.catch(ignore).then(() => enter(answer, refuseIfGivenUp));
    try {
      await entering;
    } catch (failure) {
      void endUnused(answer);
      throw failure;
    }
    return answer;
  };
};
