import { fetchMe, logoutRequest, type Profile } from '../api/account/auth';
import { extractErrorStatus } from '../api/http/errors';
import { getStoredTokens } from '../api/http/tokens';
import { withTimeout } from '../lib/withTimeout';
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
    return await withTimeout(
      wait,
      fetchMe({ signal }).catch((refusal) => askOnceMore(refusal, signal)),
    );
  } finally {
    giveUp.abort();
  }
};

/**
 * The log-outs that the server hasn't heard of, by their refresh tokens. On a full disk, a phone has these back at its next start,
 * whoever has signed in since.
 */
export const createUntoldLogouts = () => {
  const refreshTokens = new Set<string>();
  const tellOne = async (refreshToken: string) => {
    await logoutRequest(refreshToken);
    refreshTokens.delete(refreshToken);
  };
  return {
    /** Of whoever is signed in. */
    add: async () => {
      const { refreshToken } = await getStoredTokens();
      if (refreshToken) refreshTokens.add(refreshToken);
    },
    tell: () => Promise.all([...refreshTokens].map(tellOne)),
  };
};
