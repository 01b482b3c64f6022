import type { User } from '../api/account/auth';
import { clearPersistedCache, queryClient } from '../api/cache/queryClient';
import { startFakeServer, stopFakeServer } from '../api/http/fakeServer';
import { storeTokens } from '../api/http/tokens';
import { catalogueLoaders } from '../i18n/catalogueLoaders';
import { applyLanguagePreference } from '../i18n/translate';
import { resetKeyValueStore } from '../platform/keyValueStore.fake';
import { resetNetwork } from '../platform/network.fake';
import { resetSecureStore } from '../platform/secureStore.fake';
import { saveCachedMe } from './cachedProfile';
import { createSession, type Session } from './session';
import type { SessionTask } from './sessionTask';

// Which language is spoken matters here, and not its texts.
for (const code of Object.keys(catalogueLoaders)) catalogueLoaders[code] = async () => ({ default: {} });

const member = (id: string, changes: Partial<User> = {}): User => ({
  id,
  email: `${id}@quvera.example`,
  fullName: id,
  createdAt: '2026-01-01T00:00:00.000Z',
  twoFactorEnabled: false,
  referralCode: id,
  ...changes,
});
export const asha = member('asha', { languagePreference: 'ta' });
export const ravi = member('ravi');

/** What the server answers about a member, and to their sign-in. */
export const profileOf = (user: User) => ({ user, onboardingCompleted: true });
export const signedIn = (user: User) => ({
  ...profileOf(user),
  tokens: { accessToken: `${user.id}-1`, refreshToken: `${user.id}-r1` },
});
export const credentials = { email: 'ravi@quvera.example', password: 'x' };
export const noTokens = { accessToken: null, refreshToken: null };
export const CACHED_PROFILE = 'quvera.cachedMe.v1';

export const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

let windows: (() => void)[] = [];
/** Gives what closes it. */
export const openWindow = (session: Session) => {
  const close = session.start();
  windows.push(close);
  return close;
};

/** For tests: the session of an app that has just been opened, on a phone and with a server that they make up. */
export const start = async (tasks: SessionTask[] = []) => {
  const session = createSession(tasks);
  const closeWindow = openWindow(session);
  await pass(0);
  return { session, closeWindow, ...session.actions };
};

/** A phone on which Asha has signed in before, with answers of hers in the cache. */
export const ashasPhone = async () => {
  const { accessToken, refreshToken } = signedIn(asha).tokens;
  await storeTokens(accessToken, refreshToken);
  await saveCachedMe(profileOf(asha));
  queryClient.setQueryData(['plans', 'current'], 'Asha’s plan');
};

export const startAsAsha = async (tasks?: SessionTask[]) => {
  await ashasPhone();
  startFakeServer(() => [200, profileOf(asha)]);
  return start(tasks);
};

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(async () => {
  for (const close of windows) close();
  windows = [];
  stopFakeServer();
  resetNetwork();
  applyLanguagePreference();
  queryClient.clear();
  await pass(60_000);
  await clearPersistedCache();
  resetSecureStore();
  resetKeyValueStore();
  jest.useRealTimers();
});
