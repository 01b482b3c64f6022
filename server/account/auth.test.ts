import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { AuthResponse, SignedInResponse } from '../../src/api/account/auth';
import type { AuthTokens } from '../../src/api/http/tokens';
import { type ErrorBody, startTestServer } from '../testServer';

const account = { fullName: 'Asha Verma', email: 'asha@example.in', password: 'long enough' };

test('an address has one account, however it is written', async () => {
  const { request, signUp } = startTestServer();
  const friend = await signUp();
  const { data: friendsProfile } = await request<SignedInResponse>('GET', '/users/me', {
    token: friend.accessToken,
  });
  const code = friendsProfile.user.referralCode.toLowerCase();
  const body = { ...account, email: ' Asha@Example.in ', referralCode: code };
  assert.equal((await request('POST', '/auth/signup', { body })).status, 200);

  const again = await request<ErrorBody>('POST', '/auth/signup', { body: account });
  assert.deepEqual([again.status, again.data.error.code], [409, 'email_taken']);

  const login = await request<SignedInResponse>('POST', '/auth/login', {
    body: { email: 'ASHA@example.in', password: account.password },
  });
  assert.equal(login.data.user.fullName, 'Asha Verma');
  const wrong = await request<ErrorBody>('POST', '/auth/login', {
    body: { ...account, password: 'Long enough' },
  });
  assert.deepEqual([wrong.status, wrong.data.error.code], [401, 'invalid_credentials']);
});

test('sign-up names each field that must change', async () => {
  const { request } = startTestServer();
  const cases: [change: object, field: string][] = [
    [{ fullName: '  ' }, 'fullName'],
    [{ email: 'asha@example' }, 'email'],
    [{ email: 'asha@example.in\nBcc: all@example.in' }, 'email'],
    [{ password: 'seven77' }, 'password'],
    [{ password: undefined }, 'password'],
    [{ referralCode: 'NOBODY' }, 'referralCode'],
  ];
  for (const [change, field] of cases) {
    const { status, data } = await request<ErrorBody>('POST', '/auth/signup', {
      body: { ...account, ...change },
    });
    assert.deepEqual([status, data.error.code], [422, 'validation_error']);
    assert.deepEqual(Object.keys(data.error.details.fieldErrors ?? {}), [field], JSON.stringify(change));
  }
});

test('tokens change at every refresh without a lost answer costing the session', async (t) => {
  const server = startTestServer();
  const { request, pass, signUp } = server;
  const refresh = async (refreshToken: string) => {
    const { status, data } = await request<{ tokens: AuthTokens; error?: { code: string } }>(
      'POST',
      '/auth/refresh',
      { body: { refreshToken } },
    );
    return { status, code: data.error?.code, ...data.tokens };
  };
  const statusFor = async (token: string) => (await request('GET', '/users/me', { token })).status;

  await t.test('the replaced token lives until the new pair is used, and a minute longer', async () => {
    const first = await signUp();
    const lost = await refresh(first.refreshToken);
    pass(60 * 24);
    const second = await refresh(first.refreshToken);
    assert.equal(await statusFor(second.accessToken), 200);
    pass(1);
    const third = await refresh(first.refreshToken);
    assert.equal(third.status, 200);
    assert.notEqual(lost.refreshToken, second.refreshToken);
  });

  await t.test('shown later than that it ends the session, for whoever holds it', async () => {
    const first = await signUp();
    const second = await refresh(first.refreshToken);
    assert.equal(await statusFor(second.accessToken), 200);
    pass(1.1);
    assert.equal((await refresh(first.refreshToken)).status, 401);
    assert.equal(await statusFor(second.accessToken), 401);
    assert.equal((await refresh(second.refreshToken)).status, 401);
  });

  await t.test('a copy of an older one gets no new minute at each later refresh', async () => {
    const first = await signUp();
    const second = await refresh(first.refreshToken);
    assert.equal(await statusFor(second.accessToken), 200);
    pass(15);
    const third = await refresh(second.refreshToken);
    assert.equal(await statusFor(third.accessToken), 200);
    assert.equal((await refresh(first.refreshToken)).status, 401);
    assert.equal(await statusFor(third.accessToken), 401);
  });

  await t.test('of the pairs that one token was exchanged for, only one lives on', async () => {
    const first = await signUp();
    const [copy, own] = [await refresh(first.refreshToken), await refresh(first.refreshToken)];
    assert.equal(await statusFor(own.accessToken), 200);
    assert.equal(await statusFor(copy.accessToken), 401);
    // Another tab of a browser asks a moment later, and goes on with what the first one has stored.
    const late = await refresh(first.refreshToken);
    pass(20);
    const next = await refresh(own.refreshToken);
    assert.equal(await statusFor(next.accessToken), 200);
    for (const { refreshToken } of [copy, late]) assert.equal((await refresh(refreshToken)).status, 401);
    assert.equal(await statusFor(next.accessToken), 200);
  });

  await t.test('one token fills no table, and the latest answer counts', async () => {
    const first = await signUp();
    let latest = first;
    for (let tries = 0; tries < 30; tries += 1) latest = { ...first, ...(await refresh(first.refreshToken)) };
    assert.ok(server.services.db.tokenPairs.list({ memberId: first.id }).length < 15);
    assert.equal(await statusFor(latest.accessToken), 200);
  });

  await t.test('half a year later it is over, and the phone hears that nobody has ended it', async () => {
    const [first, second] = [await signUp(), await signUp()];
    await request('POST', '/auth/logout', { body: { refreshToken: second.refreshToken } });
    pass(180 * 24 * 60);
    const codes = [await refresh(first.refreshToken), await refresh(second.refreshToken)].map(
      ({ code }) => code,
    );
    assert.deepEqual(codes, ['session_expired', 'unauthorized']);
  });

  await t.test('signing out takes no access token, and a replaced refresh token will do', async () => {
    const first = await signUp();
    const second = await refresh(first.refreshToken);
    const { status } = await request('POST', '/auth/logout', { body: { refreshToken: first.refreshToken } });
    assert.equal(status, 204);
    assert.equal(await statusFor(second.accessToken), 401);
    assert.equal((await refresh(second.refreshToken)).status, 401);
  });
});

test('limits count each kind of request by itself, and whom a proxy speaks for', async () => {
  const env = { LOGIN_LIMIT_BY_ACCOUNT: '2', LOGIN_LIMIT_BY_ADDRESS: '2', PROXY: '10.0.0.9' };
  const { request, signUp } = startTestServer({ env });
  const asha = await signUp();
  const ask = async (path: string, body: object, forwardedFor = '7.7.7.7', address = '::ffff:10.0.0.9') =>
    (await request('POST', path, { body, address, headers: { 'x-forwarded-for': forwardedFor } })).status;
  const login = { email: asha.email, password: asha.password };
  const mail = { email: asha.email };

  // Names that look like another kind's, and too many mails, keep nobody from logging in.
  for (const expected of [401, 401, 429]) {
    assert.equal(await ask('/auth/login', { email: `reset mail ${asha.email}`, password: 'x' }), expected);
  }
  for (const expected of [200, 200, 429]) assert.equal(await ask('/auth/forgot-password', mail), expected);
  assert.equal(await ask('/auth/login', login, '8.8.8.8'), 200);

  // What a client writes itself stands before what the proxy adds, and counts for nobody else's server.
  assert.equal(await ask('/auth/forgot-password', { email: 'x@example.in' }, '1.2.3.4, 7.7.7.7'), 429);
  const account = (number: number) => ({
    fullName: 'Ravi',
    email: `r${number}@example.in`,
    password: 'long enough',
  });
  assert.equal(await ask('/auth/signup', account(1), '1.1.1.1', '10.0.0.5'), 200);
  assert.equal(await ask('/auth/signup', account(2), '2.2.2.2', '10.0.0.5'), 200);
  assert.equal(await ask('/auth/signup', account(3), '3.3.3.3', '10.0.0.5'), 429);
});

test('wrong passwords run into a limit, by account and by network address', async () => {
  const env = { LOGIN_LIMIT_BY_ACCOUNT: '2', LOGIN_LIMIT_BY_ADDRESS: '4', LOGIN_LIMIT_MINUTES: '10' };
  const { request, pass, signUp } = startTestServer({ env });
  const asha = await signUp();
  const login = async (email: string, password: string, address: string) =>
    (await request<AuthResponse>('POST', '/auth/login', { body: { email, password }, address })).status;

  // Sent side by side: none may slip past while the others are still being checked.
  const guesses = ['one', 'two', 'three'].map((guess) => login(asha.email, guess, '10.0.0.2'));
  assert.deepEqual(await Promise.all(guesses), [401, 401, 429]);
  assert.equal(await login(asha.email, asha.password, '10.0.0.3'), 429);

  assert.equal(await login('nobody@example.in', 'x', '10.0.0.2'), 401);
  assert.equal(await login('no.one@example.in', 'x', '10.0.0.2'), 401);
  assert.equal(await login('none@example.in', 'x', '10.0.0.2'), 429);
  // A phone changes its IPv6 address as it likes, but not how it begins.
  const ofOnePhone = [
    '2401:4900::1',
    '2401:4900:0:0:a:b:c:d',
    '2401:4900::2:0:0:1',
    '2401:4900:0:0::',
    '2401:4900::9',
  ];
  for (const [index, address] of ofOnePhone.entries()) {
    assert.equal(await login(`n${index}@example.in`, 'x', address), index < 4 ? 401 : 429, address);
  }
  assert.equal(await login('another@example.in', 'x', '2401:4900:0:1::1'), 401);

  pass(11);
  for (const expected of [200, 200, 200, 200, 200]) {
    assert.equal(await login(asha.email, asha.password, '10.0.0.2'), expected);
  }
  for (const expected of [401, 401, 429]) {
    assert.equal(await login(asha.email, 'x', '10.0.0.2'), expected);
  }
  // The server's clock was ahead, and is right again.
  pass(-24 * 60);
  assert.equal(await login(asha.email, asha.password, '10.0.0.2'), 200);
});

test('whoever causes many hashes keeps nobody else from logging in', async () => {
  const { request, signUp } = startTestServer();
  const asha = await signUp();
  const ravi = await signUp();
  let answered = 0;
  const body = { currentPassword: 'a guess', newPassword: 'another one' };
  const flood = Array.from({ length: 20 }, async () => {
    await request('PATCH', '/users/me/password', { token: asha.accessToken, body });
    answered += 1;
  });
  const login = { email: ravi.email, password: ravi.password };
  const { status } = await request('POST', '/auth/login', { body: login, address: '10.0.0.2' });
  assert.equal(status, 200);
  assert.ok(answered < 5, `${answered} came first`);
  await Promise.all(flood);
});
