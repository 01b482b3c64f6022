import { createListeners } from '../../platform/createListeners';
import { secureStore } from '../../platform/secureStore';

const KEY = 'pendingResetPasswordToken';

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

export const getStoredResetPasswordToken = () => secureStore.get(KEY);
export const clearStoredResetPasswordToken = () => secureStore.remove(KEY);

/** Keeps the link's token until the sign-in screens take it, and tells them if they are showing. */
export const captureResetPasswordToken = async (link: unknown) => {
  const token = parseResetPasswordToken(link);
  if (!token) return;
  await secureStore.set(KEY, token);
  listeners.tell();
};

export const onResetPasswordToken = listeners.subscribe;
