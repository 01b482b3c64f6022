import { queryClient } from '../api/cache/queryClient';
import { later, startFakeServer } from '../api/http/fakeServer';
import { getStoredTokens, storeTokens } from '../api/http/tokens';
import { activeLanguage } from '../i18n/translate';
import { keyValueStore } from '../platform/keyValueStore.fake';
import { setOnline } from '../platform/network.fake';
import { secureStore } from '../platform/secureStore.fake';
import { saveCachedMe } from './cachedProfile';
import type { SessionTask } from './sessionTask';
import {
  asha,
  ashasPhone,
  CACHED_PROFILE,
  credentials,
  noTokens,
  openWindow,
  pass,
  profileOf,
  ravi,
  signedIn,
  start,
} from './testSession';

const kept = { accessToken: 'asha-1', refreshToken: 'asha-r1' };
type Answer = [number, unknown?] | 'no answer' | Promise<never>;
const silence = new Promise<never>(() => {});

test.each<[string, Answer, Answer, string | undefined, typeof kept | typeof noTokens]>([
  ['accepted', [200, profileOf(asha)], [500], 'asha', kept],
  ['refused with 403', [403], [500], undefined, noTokens],
  ['refused with 401, as is the refresh', [401], [401], undefined, noTokens],
  ['answered 401 while the refresh fails in passing', [401], [503], 'asha', kept],
  ['answered 401 while the refresh hangs', [401], silence, 'asha', kept],
  ['answered 500', [500], [500], 'asha', kept],
  ['not answered', 'no answer', [500], 'asha', kept],
  ['left hanging', silence, [500], 'asha', kept],
])(
  'the app opens to its member unless the server refuses them: the profile request is %s',
  async (_how, profile, refresh, user, tokens) => {
    await ashasPhone();
    startFakeServer(({ line }) => (line === 'GET /users/me' ? profile : refresh));
    const { session } = await start();
    await pass(1000);
    expect(session.state()).toMatchObject({ isLoading: false, onboardingCompleted: user !== undefined });
    expect(session.state().user?.id).toBe(user);
    expect(activeLanguage()).toBe(user ? 'ta' : 'en');
    expect(await getStoredTokens()).toEqual(tokens);
    expect((await keyValueStore.keys()).includes(CACHED_PROFILE)).toBe(user !== undefined);
    expect(queryClient.getQueryData(['plans', 'current'])).toBe(user && 'Asha’s plan');
  },
);

test.each<[number, string | undefined]>([
  [200, 'Asha K'],
  [403, undefined],
])('a slow server that answers %i is still heard once the app is open', async (status, name) => {
  await ashasPhone();
  startFakeServer(async () => {
    await new Promise((resolve) => setTimeout(resolve, 3000));
    return status === 200 ? [status, profileOf({ ...asha, fullName: 'Asha K' })] : [status];
  });
  const { session } = await start();
  await pass(1000);
  expect(session.state()).toMatchObject({ isLoading: false, user: asha });
  await pass(3000);
  expect(session.state().user?.fullName).toBe(name);
});

test.each(['not JSON', '{"user":{"id":7}}', '{"onboardingCompleted":true}', null])(
  'without an answer, and with %j as the saved profile, the app opens to nobody and keeps the tokens',
  async (saved) => {
    await storeTokens('asha-1', 'asha-r1');
    if (saved) await keyValueStore.set(CACHED_PROFILE, saved);
    startFakeServer(() => 'no answer');
    const { session } = await start();
    await pass(6000);
    expect(session.state()).toMatchObject({ isLoading: false, user: null });
    expect(await getStoredTokens()).toEqual(kept);
  },
);

test('without tokens nothing is asked; a failing secure store doesn’t hold the app up', async () => {
  const sent = startFakeServer(() => [200]);
  const { session } = await start();
  expect(session.state()).toMatchObject({ isLoading: false, user: null });

  await ashasPhone();
  const failing = jest.spyOn(secureStore, 'get').mockRejectedValue(new Error('Keystore'));
  const { session: next } = await start();
  expect(next.state()).toMatchObject({ isLoading: false, user: null });
  failing.mockRestore();
  expect(sent).toEqual([]);
  expect(await getStoredTokens()).toEqual(kept);
});

test('a start without tokens leaves nothing of the last member but what still has to be sent', async () => {
  await saveCachedMe(profileOf(asha));
  await keyValueStore.set('vantorel-query-cache', '{}');
  await keyValueStore.set('unsent sets of asha', '[]');
  await start();
  await pass(1000);
  expect(await keyValueStore.keys()).toEqual(['unsent sets of asha']);
});

test('a phone that slept until its new access token was too old asks for another one', async () => {
  await ashasPhone();
  let refreshes = 0;
  startFakeServer(({ line, token }) => {
    if (line === 'POST /auth/refresh') {
      refreshes += 1;
      return [
        200,
        { tokens: { accessToken: `asha-${refreshes + 1}`, refreshToken: `asha-r${refreshes + 1}` } },
      ];
    }
    return token === 'asha-3' ? [200, profileOf(asha)] : [401];
  });
  const { session } = await start();
  expect(session.state().user).toEqual(asha);
});

describe('after a start without the server', () => {
  const startOffline = async (tasks?: SessionTask[]) => {
    await ashasPhone();
    setOnline(false);
    startFakeServer(() => 'no answer');
    const started = await start(tasks);
    await pass(6000);
    return started;
  };

  test('the profile is asked for at each report of a network until it is answered', async () => {
    const { session } = await startOffline();
    const profile = later<[number, unknown]>();
    let answer: [number, unknown?] | Promise<[number, unknown]> = [500];
    const sent = startFakeServer(() => answer);
    setOnline(false);
    await pass(0);
    setOnline(true);
    await pass(0);
    expect(sent).toHaveLength(1);
    answer = profile.promise;
    setOnline(true);
    setOnline(true);
    await pass(0);
    expect(sent).toHaveLength(2);
    profile.give([200, profileOf({ ...asha, fullName: 'Asha K' })]);
    await pass(0);
    expect(session.state().user?.fullName).toBe('Asha K');
    expect(await keyValueStore.get(CACHED_PROFILE)).toContain('Asha K');
    setOnline(true);
    await pass(0);
    expect(sent).toHaveLength(2);
  });

  test('a question that goes on neither takes a choice back nor a new password for the end of the session', async () => {
    const refused = jest.fn(async () => {});
    const { session, updateProfile, changePassword } = await startOffline([{ refused }]);
    const profile = later<[number, unknown]>();
    const [chosen, changed] = [{ ...asha, languagePreference: 'hi' }, later<[number]>()];
    startFakeServer(({ line }) => (line === 'GET /users/me' ? profile.promise : [200, { user: chosen }]));
    setOnline(true);
    await pass(0);
    await updateProfile({ languagePreference: 'hi' });
    profile.give([200, profileOf(asha)]);
    await pass(0);
    expect(session.state().user).toEqual(chosen);

    startFakeServer(({ line }) => (line === 'PATCH /users/me/password' ? changed.promise : [401]));
    const changing = changePassword({ currentPassword: 'old', newPassword: 'new' });
    openWindow(session);
    await pass(1000);
    expect(session.state().user).toEqual(chosen);
    changed.give([204]);
    await changing;
    await pass(0);
    expect(session.state().user).toBeNull();
    expect(refused).not.toHaveBeenCalled();
  });

  test.each([200, 403])('an answer %i to the former session touches nothing of the next', async (status) => {
    const { session, logout, login } = await startOffline();
    const profile = later<[number, unknown]>();
    const sent = startFakeServer(({ line }) =>
      line === 'GET /users/me'
        ? profile.promise
        : [200, line === 'POST /auth/login' ? signedIn(ravi) : undefined],
    );
    setOnline(true);
    await pass(0);
    await logout();
    await login(credentials);
    profile.give([status, profileOf(asha)]);
    await pass(0);
    expect(session.state().user).toEqual(ravi);
    expect(await getStoredTokens()).toEqual(signedIn(ravi).tokens);
    expect(await keyValueStore.get(CACHED_PROFILE)).toContain('ravi');
    setOnline(true);
    await pass(0);
    expect(sent.filter(({ line }) => line === 'GET /users/me')).toHaveLength(1);
  });
});
