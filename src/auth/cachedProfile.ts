import type { Profile } from '../api/account/auth';
import { ApiRequestError } from '../api/http/client';
import { keyValueStore } from '../platform/keyValueStore';

const KEY = 'quvera.cachedMe.v1';

const ignore = () => undefined;

/** The profile that a start without a network shows. */
export const saveCachedMe = async ({ user, onboardingCompleted }: Profile): Promise<void> => {
  await keyValueStore.set(KEY, JSON.stringify({ user, onboardingCompleted })).catch(ignore);
};

export const loadCachedMe = async (): Promise<Profile | null> => {
  try {
    const record: Partial<Profile> | null = JSON.parse((await keyValueStore.get(KEY)) ?? 'null');
    if (typeof record?.user?.id !== 'string') return null;
    return { user: record.user, onboardingCompleted: Boolean(record.onboardingCompleted) };
  } catch {
    return null;
  }
};

export const clearCachedMe = async (): Promise<void> => {
  await keyValueStore.remove(KEY).catch(ignore);
};

/** The server refuses the session itself; a 401 whose refresh only failed to get through says nothing. */
export const isAuthRejection = (error: unknown): boolean => {
  if (!(error instanceof ApiRequestError) || error.reason === 'refresh failed') return false;
  return error.response?.status === 401 || error.response?.status === 403;
};
