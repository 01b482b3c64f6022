import { queryClient } from '../api/cache/queryClient';
import { untilSaved } from '../api/cache/untilSaved';
import { apiClient } from '../api/http/client';
import { startFakeServer } from '../api/http/fakeServer';
import { getStoredTokens } from '../api/http/tokens';
import { activeLanguage, applyLanguagePreference } from '../i18n/translate';
import { keyValueStore } from '../platform/keyValueStore.fake';
import { setOnline } from '../platform/network.fake';
import { fillDisk } from '../platform/secureStore.fake';
import { draftOwner, readOwnedDraft, writeOwnedDraft } from './drafts';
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
  startAsAsha,
} from './testSession';

test.each([
  ['was ended elsewhere', 'unauthorized', 'ended'],
  ['nobody has used for too long', 'session_expired', 'run out'],
])('a member whose session %s is signed out at the next request, and told why', async (_how, code, why) => {
  const refused = jest.fn(async () => {});
  const { session } = await startAsAsha([{ refused }]);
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
    startFakeServer(() => [200, profileOf(asha), { 'Idempotency-Key': 'known' }]);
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

test('a signal lost just after the refusal puts that off to the next request', async () => {
  const { session } = await startAsAsha();
  startFakeServer(({ line }) => (line.includes('/users/me') ? 'no answer' : [401]));
  await apiClient.get('/plans/current').catch(() => {});
  await pass(10_000);
  expect(session.state().user).toEqual(asha);

  startFakeServer(() => [401]);
  await apiClient.get('/plans/current').catch(() => {});
  await pass(0);
  expect(session.state().user).toBeNull();
});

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
    if (line === 'GET /users/me') return [200, profileOf(asha)];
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
] as const)('a member who logs out leaves nothing behind when the %s', async (reach, wait) => {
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
  const { session, logout, login } = await startAsAsha();
  fillDisk();
  await logout();
  expect(session.state().user).toBeNull();
  startFakeServer(() => [200, signedIn(ravi)]);
  await login(credentials);
  expect(session.state().user).toEqual(ravi);
});

test('a log-out without an answer is told to the server once it is in reach, and no sign-in waits for that', async () => {
  const { session, logout, login } = await startAsAsha();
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
  const { logout } = await startAsAsha([{ unregister: untilSaved }]);
  const done: string[] = [];
  startFakeServer(({ line }) => {
    done.push(line);
    return [200];
  });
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
  const sent = startFakeServer(({ line }) => (line === 'GET /users/me' ? [200, profileOf(asha)] : [204]));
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
  const { session, logout, closeWindow } = await startAsAsha();
  const sent = startFakeServer(() => 'no answer');
  void logout();
  closeWindow();
  openWindow(session);
  await pass(10_000);
  setOnline(true);
  await pass(100_000);
  expect(session.state().user).toBeNull();
  expect(sent.filter(({ line }) => line !== 'POST /auth/logout')).toEqual([]);
});

test('a new password signs out on this phone only, and drafts stay for the member’s return', async () => {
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

test('whoever deletes the account is signed out, but only when the server has deleted it', async () => {
  const { session, deleteAccount, notes } = await withNotes('server answers');
  startFakeServer(() => [403]);
  await expect(deleteAccount({ password: 'wrong' })).rejects.toMatchObject({ response: { status: 403 } });
  expect(session.state().user).toEqual(asha);
  expect(await readOwnedDraft('meal', draftOwner('asha'))).toBe('Dal');

  const sent = startFakeServer(() => [204]);
  await deleteAccount({ password: 'right' });
  expect(sent).toMatchObject([{ line: 'DELETE /users/me', body: { password: 'right' } }]);
  expect(notes.slice(1)).toEqual(['erase cycle of asha', 'forget cycle', 'member undefined', 'clear widget']);
  await nothingLeft();
  expect(await keyValueStore.keys()).toEqual([]);
});
