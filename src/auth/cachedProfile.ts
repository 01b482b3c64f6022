import type { Profile } from '../api/account/auth';
import { extractErrorStatus } from '../api/http/errors';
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

/** The server refuses the session itself. */
export const isAuthRejection = (error: unknown): boolean => {
  const status = extractErrorStatus(error);
  return status === 401 || status === 403;
};
