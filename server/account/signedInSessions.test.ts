import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { SignedInResponse } from '../../src/api/account/auth';
import type { SignedInSession } from '../../src/api/account/signedInSessions';
import type { AuthTokens } from '../../src/api/http/tokens';
import { startTestServer } from '../testServer';

test('a member sees their devices and signs the others out', async () => {
  const { request, signUp, pass, services } = startTestServer();
  const { email, password, ...phone } = await signUp();
  const logIn = async (device: string) => {
    const headers = { 'user-agent': device };
    const { data } = await request<SignedInResponse>('POST', '/auth/login', {
      body: { email, password },
      headers,
    });
    return data.tokens.accessToken;
  };
  const sessions = async (token: string) =>
    (await request<{ items: SignedInSession[] }>('GET', '/users/me/sessions', { token })).data.items;
  const registerPush = (token: string) =>
    request('POST', '/devices/push-token', { token, body: { token: `push ${token}`, platform: 'android' } });

  const [first] = await sessions(phone.accessToken);
  pass(1);
  const tablet = await logIn('A tablet');
  const { data } = await request<{ tokens: AuthTokens }>('POST', '/auth/refresh', {
    body: { refreshToken: phone.refreshToken },
  });
  const token = data.tokens.accessToken;
  const [newest, own] = await sessions(token);
  assert.deepEqual(own, first, 'a refresh makes no new device');
  assert.deepEqual([newest?.userAgent, newest?.current, own?.current], ['A tablet', false, true]);

  await registerPush(token);
  await registerPush(tablet);
  assert.equal((await request('DELETE', `/users/me/sessions/${newest?.id}`, { token })).status, 204);
  assert.equal((await request('GET', '/users/me', { token: tablet })).status, 401);
  const pushTokens = services.db.pushTokens.list({ memberId: phone.id });
  assert.deepEqual(
    pushTokens.map((each) => each.token),
    [`push ${token}`],
  );

  const laptop = await logIn('A laptop');
  await request('POST', '/users/me/sessions/revoke-others', { token, body: { refreshToken: null } });
  assert.equal((await request('GET', '/users/me', { token: laptop })).status, 401);
  assert.deepEqual(await sessions(token), [own]);
});

test('a phone that was thrown out finishes nothing that it had begun', async () => {
  const { request, signUp } = startTestServer();
  const { email, password, ...owner } = await signUp();
  const logIn = (typed: string) =>
    request<SignedInResponse>('POST', '/auth/login', { body: { email, password: typed } });
  const { data: thief } = await logIn(password);
  // Passwords take their time, by design.
  const change = request('PATCH', '/users/me/password', {
    token: thief.tokens.accessToken,
    body: { currentPassword: password, newPassword: 'taken over' },
  });
  await request('POST', '/users/me/sessions/revoke-others', { token: owner.accessToken });
  assert.equal((await change).status, 401);
  assert.equal((await request('GET', '/users/me', { token: owner.accessToken })).status, 200);
  assert.equal((await logIn('taken over')).status, 401);
});

test('a phone that changes hands gets the messages of its new member only', async () => {
  const { request, signUp, services } = startTestServer();
  const [asha, ravi] = [await signUp(), await signUp()];
  const ask = (method: string, { accessToken }: typeof asha) =>
    request(method, '/devices/push-token', {
      token: accessToken,
      body: { token: 'the phone', platform: 'android' },
    });
  const holders = () =>
    [asha, ravi].flatMap(({ id }) =>
      services.db.pushTokens.list({ memberId: id }).map((row) => row.memberId),
    );
  await ask('POST', asha);
  await ask('POST', ravi);
  assert.deepEqual(holders(), [ravi.id]);
  await ask('DELETE', asha);
  assert.deepEqual(holders(), [ravi.id]);
  await ask('DELETE', ravi);
  assert.deepEqual(holders(), []);
});
