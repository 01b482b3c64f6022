import { clock } from '../../../platform/clock';
import { createListeners } from '../../../platform/createListeners';
import { secureStore } from '../../../platform/secureStore';

const KEY = 'pendingResetPasswordToken';
const STORED_AT = 'pendingResetPasswordTokenAt';
/** Later, somebody else may hold the phone. */
const LIFETIME_MS = 30 * 60_000;

const listeners = createListeners();

const parseUrl = (link: unknown) => {
  try {
    return typeof link === 'string' ? new URL(link) : null;
  } catch {
    return null;
  }
};

/** Reads the one-time token from the link of a "forgotten password" e-mail. */
export const parseResetPasswordToken = (link: unknown): string | null => {
  const url = parseUrl(link);
  if (!url) return null;
  // In a link with the app's own scheme, what stands in the host's place belongs to the path.
  const path = /^https?:$/.test(url.protocol) ? url.pathname : url.pathname || `/${url.host}`;
  if (path !== '/reset-password') return null;
  return url.searchParams.get('token')?.trim() || null;
};

export const clearStoredResetPasswordToken = async () => {
  await Promise.all([secureStore.remove(KEY), secureStore.remove(STORED_AT)]);
};

export const getStoredResetPasswordToken = async (): Promise<string | null> => {
  const [token, storedAt] = await Promise.all([secureStore.get(KEY), secureStore.get(STORED_AT)]);
  const age = clock.now().getTime() - Number(storedAt);
  if (token && storedAt && age >= 0 && age < LIFETIME_MS) return token;
  if (token) await clearStoredResetPasswordToken();
  return null;
};

/** Keeps the link's token until the sign-in screens take it, and tells them if they are showing. */
export const captureResetPasswordToken = async (link: unknown) => {
  const token = parseResetPasswordToken(link);
  if (!token) return;
  await secureStore.set(STORED_AT, String(clock.now().getTime()));
  await secureStore.set(KEY, token);
  listeners.tell();
};

export const onResetPasswordToken = listeners.subscribe;
