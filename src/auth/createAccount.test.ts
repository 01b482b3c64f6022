import { extractErrorCode } from '../api/http/errors';
import { startFakeServer, stopFakeServer } from '../api/http/fakeServer';
import { createAccount } from './createAccount';

afterEach(stopFakeServer);

type Answer = [status: number, body?: unknown] | 'no answer';
const TAKEN: Answer = [409, { error: { code: 'email_taken' } }];

test.each<[when: string, first: Answer, login: number, outcome: string, logins: number]>([
  ['the answer to the first try was lost', 'no answer', 200, 'opened', 1],
  ['a proxy lost it', [502, '<html>'], 200, 'opened', 1],
  ['it was lost, but the account is somebody else’s', 'no answer', 401, 'email_taken', 1],
  ['nothing was lost', TAKEN, 200, 'email_taken', 0],
])('an address is taken, and %s', async (when, first, login, outcome, logins) => {
  const answers = [first, TAKEN];
  const requests = startFakeServer(({ line }) =>
    line === 'POST /auth/login' ? [login, {}] : (answers.shift() ?? [500]),
  );
  const data = { fullName: 'Asha', email: `${when.length}@quvera.example`, password: 'long enough' };
  await expect(createAccount(data)).rejects.toThrow();
  expect(await createAccount(data).then(() => 'opened', extractErrorCode)).toBe(outcome);
  expect(requests.filter(({ line }) => line === 'POST /auth/login')).toHaveLength(logins);
});
