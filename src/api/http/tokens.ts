import { createSerialQueue } from '../../lib/createSerialQueue';
import { createListeners } from '../../platform/createListeners';
import { secureStore } from '../../platform/secureStore';

export type AuthTokens = { accessToken: string; refreshToken: string };

const ACCESS_TOKEN_KEY = 'quvera.accessToken';
const REFRESH_TOKEN_KEY = 'quvera.refreshToken';

/** Why the server knows a session no more: somebody has ended it, or nobody has used it for too long. */
export type SessionEnd = 'ended' | 'run out';

let session = 0;
let lastEnd: SessionEnd = 'ended';
const refusals = createListeners();

/** Tells when the server has refused the stored refresh token, which ends the session, and at each 401 after that. */
export const onTokensRefused = refusals.subscribe;
export const tellTokensRefused = refusals.tell;

/** Of the session that was refused last. */
export const lastSessionEnd = (): SessionEnd => lastEnd;

/** Writes follow one another, so that nothing comes between the comparison and the write of a refresh. */
const enqueue = createSerialQueue();

const write = async ({ accessToken, refreshToken }: AuthTokens): Promise<void> => {
  // In this order, also where the app is closed in between: the server takes the new access token as a sign that the phone
  // holds both, and an older refresh token after it for a stolen one.
  await secureStore.set(REFRESH_TOKEN_KEY, refreshToken);
  await secureStore.set(ACCESS_TOKEN_KEY, accessToken);
};

/** On a full disk, a phone forgets an entry until its next start, and calls that a failure. It must keep nobody in, or out. */
const forget = async (key: string): Promise<void> => {
  try {
    await secureStore.remove(key);
  } catch (failure) {
    if ((await secureStore.get(key)) !== null) throw failure;
  }
};

const remove = async (): Promise<void> => {
  await Promise.all([forget(ACCESS_TOKEN_KEY), forget(REFRESH_TOKEN_KEY)]);
};

/** Raised by every sign-in and sign-out, not by a refresh: tells whether a request's session still runs. */
export const tokenSession = (): number => session;

export const getStoredTokens = async (): Promise<{
  accessToken: string | null;
  refreshToken: string | null;
}> => {
  const [accessToken, refreshToken] = await Promise.all([
    secureStore.get(ACCESS_TOKEN_KEY),
    secureStore.get(REFRESH_TOKEN_KEY),
  ]);
  return { accessToken, refreshToken };
};

export const storeTokens = (accessToken: string, refreshToken: string): Promise<void> => {
  session += 1;
  return enqueue(async () => {
    // Another tab of a browser may have signed somebody else in: it learns by this that they are out.
    await remove();
    await write({ accessToken, refreshToken });
  });
};

export const clearTokens = (): Promise<void> => {
  session += 1;
  return enqueue(remove);
};

/**
 * Stores the outcome of a refresh, the new pair or none, and says whether it did. A refresh can end after
 * a sign-out or the next member's sign-in: what is stored then isn't its to touch.
 */
export const replaceTokens = (sentRefreshToken: string, next: AuthTokens | SessionEnd): Promise<boolean> =>
  enqueue(async () => {
    if ((await secureStore.get(REFRESH_TOKEN_KEY)) !== sentRefreshToken) return false;
    if (typeof next !== 'string') {
      await write(next);
      return true;
    }
    await remove();
    lastEnd = next;
    refusals.tell();
    return true;
  });
