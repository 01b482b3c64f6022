import { apiClient } from '../api/http/client';
import { startFakeServer } from '../api/http/fakeServer';
import type { SessionTask } from './sessionTask';
import { credentials, pass, ravi, signedIn, start, startAsAsha } from './testSession';

/** Whose diary and the like are gone from the phone. */
const erased: string[] = [];
const tasks: SessionTask[] = [{ erase: async (id) => erased.push(id) }];
beforeEach(() => {
  erased.length = 0;
});

type Answer = 'no answer' | [number, unknown?];
const gone: Answer = [200, { deleted: ['asha'] }];
const notGone: Answer = [200, { deleted: [] }];

test.each<[string, tries: [deletion: Answer, question: Answer][], isGone: boolean]>([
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
])('the answer to a deletion is %s', async (_how, tries, isGone) => {
  const { deleteAccount } = await startAsAsha(tasks);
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
  expect(outcome).toBe(isGone);
  expect(erased).toEqual(isGone ? ['asha'] : []);
});

describe('what the phone alone holds of a member goes with the account', () => {
  /** The server as it is once Asha's account is gone. */
  const withoutAsha = () =>
    startFakeServer(({ line }) => {
      if (line === 'POST /auth/login') return [200, signedIn(ravi)];
      return line === 'POST /auth/deleted-members' ? gone : [401];
    });

  test('when it was deleted on another phone', async () => {
    await startAsAsha(tasks);
    withoutAsha();
    await apiClient.get('/plans/current').catch(() => {});
    await pass(0);
    expect(erased).toEqual(['asha']);
  });

  test('when it was deleted while nobody was signed in', async () => {
    const { logout } = await startAsAsha(tasks);
    await logout();
    withoutAsha();
    await start(tasks);
    await pass(0);
    expect(erased).toEqual(['asha']);
  });

  test('when nobody could know of it before the next member signed in', async () => {
    const { logout } = await startAsAsha(tasks);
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
    const { deleteAccount } = await startAsAsha([{ erase: () => new Promise(() => {}) }]);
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
