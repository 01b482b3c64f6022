import { focusManager } from '@tanstack/react-query';
import type { User } from '../api/account/auth';
import { clearPersistedCache, queryClient } from '../api/cache/queryClient';
import { untilSaved } from '../api/cache/untilSaved';
import { apiClient } from '../api/http/client';
import { later, startFakeServer, stopFakeServer } from '../api/http/fakeServer';
import { clearTokens, getStoredTokens, storeTokens } from '../api/http/tokens';
import { type Catalogue, catalogueLoaders } from '../i18n/catalogueLoaders';
import { activeLanguage, applyLanguagePreference } from '../i18n/translate';
import { keyValueStore, resetKeyValueStore } from '../platform/keyValueStore.fake';
import { resetNetwork, setOnline } from '../platform/network.fake';
import { fillDisk, resetSecureStore, secureStore } from '../platform/secureStore.fake';
import { saveCachedMe } from './cachedProfile';
import { draftOwner, readOwnedDraft, writeOwnedDraft } from './drafts';
import { createSession } from './session';
import type { SessionTask } from './sessionTask';

jest.mock('../i18n/catalogueLoaders', () => {
  const load = async () => ({ default: {} });
  return { catalogueLoaders: { hi: load, ta: load, mr: load, bn: load, gu: load } };
});

const member = (id: string, changes: Partial<User> = {}): User => ({
  id,
  email: `${id}@quvera.example`,
  fullName: id,
  createdAt: '2026-01-01T00:00:00.000Z',
  twoFactorEnabled: false,
  referralCode: id,
  ...changes,
});
const asha = member('asha', { languagePreference: 'ta' });
const ravi = member('ravi');
const signedIn = (user: User) => ({
  user,
  onboardingCompleted: true,
  tokens: { accessToken: `${user.id}-1`, refreshToken: `${user.id}-r1` },
});
const noTokens = { accessToken: null, refreshToken: null };
const credentials = { email: 'ravi@quvera.example', password: 'x' };
const CACHED_PROFILE = 'quvera.cachedMe.v1';

const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(async () => {
  for (const stop of stops) stop();
  stops = [];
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

/** A phone on which Asha has signed in before, with answers of hers in the cache. */
const ashasPhone = async () => {
  await storeTokens('asha-1', 'asha-r1');
  await saveCachedMe({ user: asha, onboardingCompleted: true });
  queryClient.setQueryData(['plans', 'current'], 'Asha’s plan');
};

let stops: (() => void)[] = [];
const start = async (tasks: SessionTask[] = []) => {
  const session = createSession(tasks);
  stops.push(session.start());
  await pass(0);
  return { session, ...session.actions };
};

describe('the start', () => {
  const kept = { accessToken: 'asha-1', refreshToken: 'asha-r1' };
  type Answer = [number, unknown?] | 'no answer' | Promise<never>;
  const silence = new Promise<never>(() => {});
  test.each<[string, Answer, Answer, string | undefined, typeof kept | typeof noTokens]>([
    ['accepted', [200, { user: asha, onboardingCompleted: true }], [500], 'asha', kept],
    ['refused with 403', [403], [500], undefined, noTokens],
    ['refused with 401, as is the refresh', [401], [401], undefined, noTokens],
    ['answered 401 while the refresh fails in passing', [401], [503], 'asha', kept],
    ['answered 401 while the refresh hangs', [401], silence, 'asha', kept],
    ['answered 500', [500], [500], 'asha', kept],
    ['not answered', 'no answer', [500], 'asha', kept],
    ['left hanging', silence, [500], 'asha', kept],
  ])('the profile request is %s', async (_how, profile, refresh, user, tokens) => {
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
  });

  test.each<[number, string | undefined]>([
    [200, 'Asha K'],
    [403, undefined],
  ])('a slow server that answers %i is still heard once the app is open', async (status, name) => {
    await ashasPhone();
    startFakeServer(async () => {
      await new Promise((resolve) => setTimeout(resolve, 3000));
      return [status, { user: { ...asha, fullName: 'Asha K' }, onboardingCompleted: true }];
    });
    const { session } = await start();
    await pass(1000);
    expect(session.state()).toMatchObject({ isLoading: false, user: asha });
    await pass(3000);
    expect(session.state().user?.fullName).toBe(name);
  });

  test.each(['not JSON', '{"user":{"id":7}}', '{"onboardingCompleted":true}', null])(
    'without an answer and with %j as the saved profile: signed out, the tokens stay',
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
});

describe('the member’s language', () => {
  const openAs = async (languagePreference: User['languagePreference'], how: 'start' | 'sign-in') => {
    const user = { ...asha, languagePreference };
    startFakeServer(({ line }) => [
      200,
      line === 'POST /auth/login' ? signedIn(user) : { user, onboardingCompleted: true },
    ]);
    if (how === 'start') {
      await storeTokens('asha-1', 'asha-r1');
      await saveCachedMe({ user, onboardingCompleted: true });
    }
    const { session, login } = await start();
    if (how === 'sign-in') void login(credentials);
    return () => {
      const { isLoading, user: member } = session.state();
      return !isLoading && member !== null;
    };
  };

  test.each([
    ['start', 'mr'],
    ['sign-in', 'bn'],
  ] as const)(
    'at a %s the app waits three seconds for its texts, and takes them later too',
    async (how, code) => {
      const texts = later<{ default: Catalogue }>();
      catalogueLoaders[code] = () => texts.promise;
      const isOpen = await openAs(code, how);
      await pass(2900);
      expect(isOpen()).toBe(false);
      await pass(200);
      expect([isOpen(), activeLanguage()]).toEqual([true, 'en']);
      texts.give({ default: {} });
      await pass(0);
      expect(activeLanguage()).toBe(code);
    },
  );

  test('texts that can’t be had keep nobody waiting, and are asked for again', async () => {
    const load = catalogueLoaders.gu;
    catalogueLoaders.gu = () => Promise.reject(new Error('Not found'));
    const isOpen = await openAs('gu', 'start');
    await pass(10);
    expect([isOpen(), activeLanguage()]).toEqual([true, 'en']);
    catalogueLoaders.gu = load;
    await pass(60_000);
    expect(activeLanguage()).toBe('gu');
  });
});

test('a start without tokens leaves nothing of the last member but what still has to be sent', async () => {
  await saveCachedMe({ user: asha, onboardingCompleted: true });
  await keyValueStore.set('vantorel-query-cache', '{}');
  await keyValueStore.set('unsent sets of asha', '[]');
  await start();
  await pass(1000);
  expect(await keyValueStore.keys()).toEqual(['unsent sets of asha']);
});

test.each([
  ['was ended elsewhere', 'unauthorized', 'ended'],
  ['nobody has used for too long', 'session_expired', 'run out'],
])('a member whose session %s is signed out at the next request, and told why', async (_how, code, why) => {
  await ashasPhone();
  startFakeServer(() => [200, { user: asha, onboardingCompleted: true }]);
  const refused = jest.fn(async () => {});
  const { session } = await start([{ refused }]);
  // A refused password says nothing about the session.
  startFakeServer(({ line }) => [line.includes('password') ? 403 : 401, { error: { code } }]);
  await apiClient.post('/users/me/password').catch(() => {});
  await pass(0);
  expect(session.state().user).toEqual(asha);

  await apiClient.get('/plans/current').catch(() => {});
  await pass(0);
  expect(session.state().user).toBeNull();
  expect(refused.mock.calls).toEqual([[why]]);
  expect(await keyValueStore.keys()).toEqual([]);
});

test.each<[string, answers: ('no answer' | [number])[], wait: number, isTold: boolean]>([
  ['is slow', [[204]], 6000, false],
  ['got lost at first', ['no answer', [204]], 6000, false],
  ['takes too long', [[204]], 25_000, true],
])(
  'a new password whose answer %s ends the session, whatever else hears of that first',
  async (_how, answers, wait, isTold) => {
    await ashasPhone();
    startFakeServer(() => [200, { user: asha, onboardingCompleted: true }, { 'Idempotency-Key': 'known' }]);
    const refused = jest.fn(async () => {});
    const { session, changePassword } = await start([{ refused }]);
    startFakeServer(async ({ line, token }) => {
      if (line !== 'PATCH /users/me/password') return [401];
      const answer = token === 'asha-1' ? answers.shift() : undefined;
      if (answer !== 'no answer') await new Promise((resolve) => setTimeout(resolve, wait));
      return answer ?? [401];
    });
    const changing = changePassword({ currentPassword: 'old', newPassword: 'new' }).then(
      () => 'changed',
      () => 'nobody knows',
    );
    await pass(100);
    await apiClient.get('/plans/current').catch(() => {});
    await pass(1000);
    expect(session.state().user).toEqual(asha);
    await pass(wait);
    expect(await changing).toBe(isTold ? 'nobody knows' : 'changed');
    expect(session.state().user).toBeNull();
    expect(refused).toHaveBeenCalledTimes(isTold ? 1 : 0);
  },
);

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
    return token === 'asha-3' ? [200, { user: asha, onboardingCompleted: true }] : [401];
  });
  const { session } = await start();
  expect(session.state().user).toEqual(asha);
});

test('a signal lost just after the refusal puts that off to the next request', async () => {
  await ashasPhone();
  startFakeServer(() => [200, { user: asha, onboardingCompleted: true }]);
  const { session } = await start();
  startFakeServer(({ line }) => (line.includes('/users/me') ? 'no answer' : [401]));
  await apiClient.get('/plans/current').catch(() => {});
  await pass(10_000);
  expect(session.state().user).toEqual(asha);

  startFakeServer(() => [401]);
  await apiClient.get('/plans/current').catch(() => {});
  await pass(0);
  expect(session.state().user).toBeNull();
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
    profile.give([200, { user: { ...asha, fullName: 'Asha K' }, onboardingCompleted: true }]);
    await pass(0);
    expect(session.state().user?.fullName).toBe('Asha K');
    expect(await keyValueStore.get(CACHED_PROFILE)).toContain('Asha K');
    setOnline(true);
    await pass(0);
    expect(sent).toHaveLength(2);
  });

  test('a refusal signs out', async () => {
    const { session } = await startOffline();
    startFakeServer(() => [403]);
    setOnline(true);
    await pass(0);
    expect(session.state()).toMatchObject({ user: null, onboardingCompleted: false });
    expect(await getStoredTokens()).toEqual(noTokens);
    expect(queryClient.getQueryData(['plans', 'current'])).toBeUndefined();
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
    profile.give([200, { user: asha, onboardingCompleted: true }]);
    await pass(0);
    expect(session.state().user).toEqual(chosen);

    startFakeServer(({ line }) => (line === 'PATCH /users/me/password' ? changed.promise : [401]));
    const changing = changePassword({ currentPassword: 'old', newPassword: 'new' });
    stops.push(session.start());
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
    profile.give([status, { user: asha, onboardingCompleted: true }]);
    await pass(0);
    expect(session.state().user).toEqual(ravi);
    expect(await getStoredTokens()).toEqual(signedIn(ravi).tokens);
    expect(await keyValueStore.get(CACHED_PROFILE)).toContain('ravi');
    setOnline(true);
    await pass(0);
    expect(sent.filter(({ line }) => line === 'GET /users/me')).toHaveLength(1);
  });
});

describe('signing in', () => {
  test('of two accounts the one that was asked for last opens, whichever answer comes first', async () => {
    const answers = [later<[number, unknown]>(), later<[number, unknown]>()] as const;
    const waiting = [...answers];
    const sent = startFakeServer(() => waiting.shift()?.promise ?? [204]);
    const { session, login, signup } = await start();
    const givenUp = expect(signup({ ...credentials, fullName: 'Asha' })).rejects.toThrow();
    const signingIn = login(credentials);
    answers[1].give([200, signedIn(ravi)]);
    await signingIn;
    answers[0].give([200, signedIn(asha)]);
    await givenUp;
    expect(session.state().user).toEqual(ravi);
    expect(await getStoredTokens()).toEqual(signedIn(ravi).tokens);
    await pass(0);
    expect(sent.at(-1)).toMatchObject({ line: 'POST /auth/logout', body: { refreshToken: 'asha-r1' } });
  });

  test('a second factor comes first when the account has one', async () => {
    const sent = startFakeServer(({ line }) =>
      line === 'POST /auth/login'
        ? [200, { twoFactorRequired: true, twoFactorToken: 't' }]
        : [200, signedIn(ravi)],
    );
    const { session, login, completeTwoFactorLogin } = await start();
    expect(await login(credentials)).toEqual({ twoFactorRequired: true, twoFactorToken: 't' });
    expect(session.state().user).toBeNull();
    expect(await getStoredTokens()).toEqual(noTokens);
    await completeTwoFactorLogin('t', ' 123456 ');
    expect(sent.at(-1)?.body).toEqual({ twoFactorToken: 't', code: '123456' });
    expect(session.state().user).toEqual(ravi);
  });

  test('the next member sees nothing of one whose session ended by a refused refresh', async () => {
    await ashasPhone();
    await clearTokens();
    startFakeServer(() => [200, signedIn(ravi)]);
    const { session, signup } = await start();
    const seen: unknown[] = [];
    session.subscribe(() => {
      seen.push([session.state().user?.id, queryClient.getQueryData(['plans', 'current'])]);
    });
    await signup({ ...credentials, fullName: 'Ravi' });
    expect(seen).toEqual([['ravi', undefined]]);
  });

  test('a refused sign-in changes nothing', async () => {
    startFakeServer(() => [401, { error: { code: 'invalid_credentials' } }]);
    const { session, login } = await start();
    await expect(login(credentials)).rejects.toMatchObject({ response: { status: 401 } });
    expect(session.state().user).toBeNull();
  });
});

describe('signing out', () => {
  /** Notes every step, be it a task's, the server's or the store's. */
  const withNotes = async (reach: 'server answers' | 'server is silent' | 'tasks fail') => {
    await ashasPhone();
    const notes: string[] = [];
    const note = (name: string) => async (id?: string) => {
      notes.push(id ? `${name} ${id}` : name);
      if (reach === 'server is silent') await new Promise(() => {});
      if (reach === 'tasks fail') throw new Error('Task failed');
    };
    const tasks: SessionTask[] = [
      { forget: note('forget cycle'), erase: note('erase cycle of') },
      { memberReady: note('register push of'), unregister: note('unregister push') },
      { signedOut: note('clear widget') },
    ];
    startFakeServer(({ line, body }) => {
      if (line === 'GET /users/me') return [200, { user: asha, onboardingCompleted: true }];
      notes.push(`${line} ${JSON.stringify(body)}`);
      return reach === 'server is silent' ? new Promise(() => {}) : [200];
    });
    const started = await start(tasks);
    await writeOwnedDraft('meal', draftOwner('asha'), 'Dal');
    started.session.subscribe(() => notes.push(`member ${started.session.state().user?.id}`));
    return { ...started, notes };
  };
  const nothingLeft = async () => {
    expect(await getStoredTokens()).toEqual(noTokens);
    expect(await keyValueStore.get(CACHED_PROFILE)).toBeNull();
    expect(queryClient.getQueryData(['plans', 'current'])).toBeUndefined();
    expect(activeLanguage()).toBe('en');
  };

  test.each([
    ['server answers', 0],
    ['tasks fail', 0],
    // Three steps that wait: the cycle session, the push registration and the server.
    ['server is silent', 9000],
  ] as const)('when the %s', async (reach, wait) => {
    const { session, logout, notes } = await withNotes(reach);
    const leaving = Promise.all([logout(), logout()]);
    await pass(wait);
    await leaving;
    expect(session.state()).toEqual({ user: null, isLoading: false, onboardingCompleted: false });
    expect(notes).toEqual([
      'register push of asha',
      'forget cycle',
      'unregister push',
      'POST /auth/logout {"refreshToken":"asha-r1"}',
      'member undefined',
      'clear widget',
      ...(reach === 'server is silent' ? ['POST /auth/logout {"refreshToken":"asha-r1"}'] : []),
    ]);
    await nothingLeft();
    expect(await keyValueStore.keys()).toEqual([]);
  });

  test('a phone without any room left holds nobody in, and lets the next member in', async () => {
    await ashasPhone();
    const profile = { user: asha, onboardingCompleted: true };
    startFakeServer(({ line }) => [200, line === 'POST /auth/login' ? signedIn(ravi) : profile]);
    const { session, logout, login } = await start();
    fillDisk();
    await logout();
    expect(session.state().user).toBeNull();
    await login(credentials);
    expect(session.state().user).toEqual(ravi);
  });

  test('a log-out without an answer is told to the server once it is in reach, and no sign-in waits for that', async () => {
    await ashasPhone();
    startFakeServer(() => [200, { user: asha, onboardingCompleted: true }]);
    const { session, logout, login } = await start();
    const logOutInVain = async () => {
      startFakeServer(() => 'no answer');
      const leaving = logout();
      await pass(10_000);
      await leaving;
    };
    await logOutInVain();
    const told = startFakeServer(({ line }) =>
      line === 'POST /auth/login' ? [200, signedIn(ravi)] : new Promise(() => {}),
    );
    await login(credentials);
    expect(session.state().user).toEqual(ravi);
    expect(told[1]).toMatchObject({ line: 'POST /auth/logout', body: { refreshToken: 'asha-r1' } });

    await logOutInVain();
    setOnline(false);
    const sent = startFakeServer(() => [204]);
    setOnline(true);
    await pass(0);
    setOnline(true);
    await pass(100_000);
    expect(sent.map(({ body }) => body)).toEqual([{ refreshToken: 'asha-r1' }, { refreshToken: 'ravi-r1' }]);
  });

  test('what is still being saved reaches the server before that ends the session', async () => {
    await ashasPhone();
    const done: string[] = [];
    startFakeServer(({ line }) => {
      if (line === 'GET /users/me') return [200, { user: asha, onboardingCompleted: true }];
      done.push(line);
      return [200];
    });
    const { logout } = await start([{ unregister: untilSaved }]);
    const savePhoto = async () => {
      await new Promise((resolve) => setTimeout(resolve, 2000));
      done.push('photo saved');
    };
    const saving = queryClient.getMutationCache().build(queryClient, { mutationFn: savePhoto });
    const both = Promise.all([saving.execute(undefined), logout()]);
    await pass(2000);
    await both;
    expect(done).toEqual(['photo saved', 'POST /auth/logout']);
  });

  test('whoever closes the app before the server has answered is signed out when it opens', async () => {
    const { logout } = await withNotes('server is silent');
    void logout();
    await pass(100);
    applyLanguagePreference();
    const sent = startFakeServer(({ line }) =>
      line === 'GET /users/me' ? [200, { user: asha, onboardingCompleted: true }] : [204],
    );
    const unregister = jest.fn(async () => {});
    const slowDisk = () => new Promise<string[]>((resolve) => setTimeout(resolve, 5000, []));
    jest.spyOn(keyValueStore, 'keys').mockImplementationOnce(slowDisk);
    const { session, login } = await start([{ unregister }]);
    expect(session.state()).toMatchObject({ isLoading: false, user: null });
    await pass(5000);
    expect(unregister).toHaveBeenCalledTimes(1);
    expect(sent[0]).toMatchObject({ line: 'POST /auth/logout', body: { refreshToken: 'asha-r1' } });
    await nothingLeft();

    startFakeServer(() => [200, signedIn(ravi)]);
    await login(credentials);
    expect((await start()).session.state().user).toEqual(ravi);
  });

  test('a window that opens anew meanwhile asks nothing more about the member who leaves', async () => {
    await ashasPhone();
    startFakeServer(() => [200, { user: asha, onboardingCompleted: true }]);
    const session = createSession([]);
    const closeWindow = session.start();
    await pass(0);
    const sent = startFakeServer(() => 'no answer');
    void session.actions.logout();
    closeWindow();
    stops.push(session.start());
    await pass(10_000);
    setOnline(true);
    await pass(100_000);
    expect(session.state().user).toBeNull();
    expect(sent.filter(({ line }) => line !== 'POST /auth/logout')).toEqual([]);
  });

  test('with a new password: on this phone only, and drafts stay for the member’s return', async () => {
    const { changePassword, notes } = await withNotes('server answers');
    await changePassword({ currentPassword: 'old', newPassword: 'new' });
    await pass(0);
    expect(notes).toEqual([
      'register push of asha',
      'PATCH /users/me/password {"currentPassword":"old","newPassword":"new"}',
      'forget cycle',
      'member undefined',
      'clear widget',
    ]);
    await nothingLeft();
    expect(await keyValueStore.keys()).toEqual(['quvera.draft.v2.meal:asha']);
  });

  test('with the account, but only when the server has deleted it', async () => {
    const { session, deleteAccount, notes } = await withNotes('server answers');
    startFakeServer(() => [403]);
    await expect(deleteAccount({ password: 'wrong' })).rejects.toMatchObject({ response: { status: 403 } });
    expect(session.state().user).toEqual(asha);
    expect(await readOwnedDraft('meal', draftOwner('asha'))).toBe('Dal');

    const sent = startFakeServer(() => [204]);
    await deleteAccount({ password: 'right' });
    expect(sent).toMatchObject([{ line: 'DELETE /users/me', body: { password: 'right' } }]);
    expect(notes.slice(1)).toEqual([
      'erase cycle of asha',
      'forget cycle',
      'member undefined',
      'clear widget',
    ]);
    await nothingLeft();
    expect(await keyValueStore.keys()).toEqual([]);
  });

  type Answer = 'no answer' | [number, unknown?];
  const gone: Answer = [200, { deleted: ['asha'] }];
  const notGone: Answer = [200, { deleted: [] }];
  test.each<[string, tries: [deletion: Answer, question: Answer][], erased: boolean]>([
    ['lost, and the account is gone', [['no answer', gone]], true],
    ['lost, and another phone has ended the session', [['no answer', notGone]], false],
    ["that of a hotel's network", [[[200, {}], notGone]], false],
    [
      'lost, and the next try finds the account gone',
      [
        ['no answer', 'no answer'],
        [[401], gone],
      ],
      true,
    ],
    ['refused, since another phone has ended the session', [[[401], notGone]], false],
  ])('the answer to a deletion is %s', async (_how, tries, erased) => {
    const { deleteAccount, notes } = await withNotes('server answers');
    let outcome: unknown;
    for (const [deletion, question] of tries) {
      startFakeServer(({ line }) => {
        if (line === 'DELETE /users/me') return deletion;
        return line === 'POST /auth/deleted-members' ? question : [401];
      });
      outcome = await deleteAccount({ password: 'whatever' }).then(
        () => true,
        () => false,
      );
    }
    expect(outcome).toBe(erased);
    expect(notes.includes('erase cycle of asha')).toBe(erased);
  });

  describe('what the phone alone holds of a member goes with the account', () => {
    const erased: string[] = [];
    const tasks: SessionTask[] = [{ erase: async (id) => erased.push(id) }];
    /** The server as it is once Asha's account is gone. */
    const withoutAsha = () =>
      startFakeServer(({ line }) => {
        if (line === 'POST /auth/login') return [200, signedIn(ravi)];
        return line === 'POST /auth/deleted-members' ? gone : [401];
      });
    beforeEach(async () => {
      erased.length = 0;
      await ashasPhone();
      startFakeServer(() => [200, { user: asha, onboardingCompleted: true }]);
    });

    test('when it was deleted on another phone', async () => {
      await start(tasks);
      withoutAsha();
      await apiClient.get('/plans/current').catch(() => {});
      await pass(0);
      expect(erased).toEqual(['asha']);
    });

    test('when it was deleted while nobody was signed in', async () => {
      const { logout } = await start(tasks);
      await logout();
      withoutAsha();
      await start(tasks);
      await pass(0);
      expect(erased).toEqual(['asha']);
    });

    test('when nobody could know of it before the next member signed in', async () => {
      const { logout } = await start(tasks);
      await logout();
      startFakeServer(() => 'no answer');
      const { session, login } = await start(tasks);
      await pass(10_000);
      withoutAsha();
      await login(credentials);
      await pass(0);
      expect(erased).toEqual(['asha']);
      expect(session.state().user).toEqual(ravi);
    });

    test('when the app was closed before all was erased, also without a network', async () => {
      const { deleteAccount } = await start([{ erase: () => new Promise(() => {}) }]);
      startFakeServer(() => [204]);
      void deleteAccount({ password: 'right' });
      await pass(100);
      const sent = startFakeServer(() => 'no answer');
      const { session } = await start(tasks);
      await pass(10_000);
      expect(session.state().user).toBeNull();
      expect(erased).toEqual(['asha']);
      sent.length = 0;
      await start(tasks);
      await pass(10_000);
      expect([erased, sent]).toEqual([['asha'], []]);
    });
  });
});

test('profile changes reach the member, the saved profile and the language', async () => {
  const memberReady = jest.fn(async () => {});
  const sent = startFakeServer(({ line }) => {
    if (line === 'POST /auth/login') return [200, { ...signedIn(ravi), onboardingCompleted: false }];
    return [200, { user: { ...ravi, languagePreference: 'hi' } }];
  });
  const { session, login, markOnboardingCompleted, updateProfile } = await start([{ memberReady }]);
  await login(credentials);
  expect(memberReady).not.toHaveBeenCalled();
  markOnboardingCompleted();
  expect(session.state().onboardingCompleted).toBe(true);
  expect(await keyValueStore.get(CACHED_PROFILE)).toContain('"onboardingCompleted":false');
  await updateProfile({ fullName: ' Ravi ', phone: ' ' });
  expect(sent.at(-1)).toMatchObject({ line: 'PATCH /users/me', body: { fullName: 'Ravi' } });
  expect(sent.at(-1)?.body).not.toHaveProperty('phone');
  expect(activeLanguage()).toBe('hi');
  expect(await keyValueStore.get(CACHED_PROFILE)).toContain('"onboardingCompleted":true');
  expect(memberReady.mock.calls).toEqual([['ravi']]);
});

test('of two quick profile changes the later one wins, and none reaches the next member', async () => {
  let slow = later<[number, unknown]>();
  const sent = startFakeServer(({ line, body }) => {
    if (line === 'POST /auth/login') return [200, signedIn(ravi)];
    const { countryCode } = (body ?? {}) as Partial<User>;
    return countryCode === 'IN' ? slow.promise : [200, { user: { ...ravi, countryCode } }];
  });
  const changes = () => sent.filter(({ line }) => line === 'PATCH /users/me').length;
  const { session, login, logout, updateProfile } = await start();
  await login(credentials);
  const both = [updateProfile({ countryCode: 'IN' }), updateProfile({ countryCode: 'NP' })];
  await pass(0);
  expect(changes()).toBe(1);
  slow.give([200, { user: { ...ravi, countryCode: 'IN' } }]);
  await Promise.all(both);
  expect(session.state().user?.countryCode).toBe('NP');

  slow = later();
  const hanging = updateProfile({ countryCode: 'IN' }).catch(() => 'failed');
  const outlived = updateProfile({ countryCode: 'LK' }).catch(() => 'failed');
  await logout();
  await login(credentials);
  await pass(20_000);
  expect([await hanging, await outlived, changes()]).toEqual(['failed', 'failed', 3]);
});

test('a choice whose answer never came is shown as the account has it', async () => {
  let account: User = ravi;
  startFakeServer(({ line, body }) => {
    if (line === 'POST /auth/login') return [200, signedIn(ravi)];
    account = { ...account, ...(body as Partial<User>) };
    return line === 'PATCH /users/me' ? 'no answer' : [200, { user: account, onboardingCompleted: true }];
  });
  const { session, login, updateProfile } = await start();
  await login(credentials);
  await expect(updateProfile({ countryCode: 'NP' })).rejects.toThrow();
  await pass(0);
  expect(session.state().user?.countryCode).toBe('NP');
});

test('what another phone has changed is read after half a minute, and takes back no newer choice', async () => {
  let account: User = ravi;
  let slow: Promise<unknown> | undefined;
  const sent = startFakeServer(async ({ line, body }) => {
    if (line === 'POST /auth/login') return [200, signedIn(ravi)];
    account = { ...account, ...(body as Partial<User>) };
    const user = account;
    if (line === 'GET /users/me') await slow;
    return [200, { user, onboardingCompleted: true }];
  });
  const { session, login, updateProfile } = await start();
  await login(credentials);
  account = { ...ravi, fullName: 'Ravi of the tablet' };
  focusManager.onFocus();
  await pass(30_000);
  expect(sent.filter(({ line }) => line === 'GET /users/me')).toEqual([]);
  focusManager.onFocus();
  await pass(0);
  expect(session.state().user?.fullName).toBe('Ravi of the tablet');

  const answer = later<void>();
  slow = answer.promise;
  await pass(30_000);
  focusManager.onFocus();
  await updateProfile({ countryCode: 'NP' });
  answer.give();
  await pass(0);
  expect(session.state().user?.countryCode).toBe('NP');
});

test.each([
  ['said so', true, true],
  ['was out of reach until the network came back', 'later', true],
  ['said no', false, false],
])(
  'a start without a network right after the first questions is at the tabs if the server %s',
  async (_how, confirmed, atTabs) => {
    let isInReach = confirmed !== 'later';
    startFakeServer(({ line }) => {
      if (line === 'POST /auth/login') return [200, { ...signedIn(ravi), onboardingCompleted: false }];
      return isInReach ? [200, { user: ravi, onboardingCompleted: confirmed !== false }] : 'no answer';
    });
    const { session, login, markOnboardingCompleted } = await start();
    await login(credentials);
    markOnboardingCompleted();
    await pass(10_000);
    expect(session.state().onboardingCompleted).toBe(true);
    isInReach = true;
    setOnline(false);
    setOnline(true);
    await pass(0);

    startFakeServer(() => 'no answer');
    const { session: reopened } = await start();
    await pass(10_000);
    expect(reopened.state()).toMatchObject({ user: { id: 'ravi' }, onboardingCompleted: atTabs });
  },
);
