import { fetchMe, logoutRequest, type Profile, type SignedInResponse } from '../api/account/auth';
import { extractErrorStatus } from '../api/http/errors';
import { getStoredTokens } from '../api/http/tokens';
import { withinTime } from '../lib/withinTime';
import { isAuthRejection } from './cachedProfile';

const PROFILE_WAIT_MS = 6000;

/**
 * A phone may fall asleep between a refresh and the request that waited for it, and by the time it wakes the new access
 * token is too old as well. The session is over only when the refresh itself is refused.
 */
const askOnceMore = async (refusal: unknown, signal: AbortSignal): Promise<Profile> => {
  const isExpiry = isAuthRejection(refusal) && extractErrorStatus(refusal) === 401;
  if (!isExpiry || !(await getStoredTokens()).refreshToken) throw refusal;
  return fetchMe({ signal });
};

/** Gives up after `wait`, all tries together. */
export const profileInTime = async (wait = PROFILE_WAIT_MS): Promise<Profile> => {
  const giveUp = new AbortController();
  const { signal } = giveUp;
  try {
    return await withinTime(
      wait,
      fetchMe({ signal }).catch((refusal) => askOnceMore(refusal, signal)),
    );
  } finally {
    giveUp.abort();
  }
};

/** Nobody will ever use this session, and the member would find it among their phones. */
export const endUnused = async ({ tokens }: SignedInResponse) => {
  await logoutRequest(tokens.refreshToken).catch(() => {});
};
