import { queryClient } from '../api/cache/queryClient';
import { later, startFakeServer } from '../api/http/fakeServer';
import { clearTokens, getStoredTokens } from '../api/http/tokens';
import { asha, ashasPhone, credentials, noTokens, pass, ravi, signedIn, start } from './testSession';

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

test('the next member sees nothing of one whose session ended in another tab', async () => {
  const { session, signup } = await start();
  await ashasPhone();
  await clearTokens();
  startFakeServer(() => [200, signedIn(ravi)]);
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
