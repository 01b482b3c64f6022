import assert from 'node:assert/strict';
import { createHmac } from 'node:crypto';
import { test } from 'node:test';
import type { AuthResponse, SignedInResponse } from '../../src/api/account/auth';
import type { TwoFactorSetup } from '../../src/api/account/twoFactor';
import { type ErrorBody, startTestServer } from '../testServer';
import { stepOfCode } from './sign-in/totp';

test('codes are those that the standard gives', () => {
  const secret = Buffer.from('12345678901234567890');
  const cases: [seconds: number, code: string][] = [
    [59, '287082'],
    [1111111109, '081804'],
    [1234567890, '005924'],
    [20000000000, '353130'],
  ];
  for (const [seconds, code] of cases) {
    const at = (shift: number) => new Date((seconds + shift) * 1000);
    const step = Math.floor(seconds / 30);
    assert.equal(stepOfCode(secret, code, at(0), 0), step);
    assert.equal(stepOfCode(secret, code, at(30), 0), step);
    assert.equal(stepOfCode(secret, code, at(60), 0), undefined);
    assert.equal(stepOfCode(secret, code, at(0), step), undefined, 'spent');
    assert.equal(stepOfCode(secret, code, at(0), step + 100), step, 'after a clock that was ahead');
  }
});

/** What an authenticator app shows: written apart from the server's own code, from the secret as typed in. */
const appCode = (secret: string, at: Date) => {
  const bits = [...secret].map((letter) =>
    'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567'.indexOf(letter).toString(2).padStart(5, '0'),
  );
  const key = Buffer.from((bits.join('').match(/.{8}/g) ?? []).map((byte) => Number.parseInt(byte, 2)));
  const counter = Buffer.from(
    Math.floor(at.getTime() / 30_000)
      .toString(16)
      .padStart(16, '0'),
    'hex',
  );
  const mac = createHmac('sha1', key).update(counter).digest();
  const number = mac.readUInt32BE(mac[19]! % 16) % 2 ** 31;
  return String(number % 1_000_000).padStart(6, '0');
};

test('with two-factor on, a password alone opens nothing', async () => {
  const { request, signUp, now, pass, services } = startTestServer({ env: { LOGIN_LIMIT_BY_ACCOUNT: '4' } });
  const asha = await signUp();
  const token = asha.accessToken;
  const enable = (code: string) =>
    request<{ recoveryCodes: string[] } & ErrorBody>('POST', '/users/me/2fa/enable', {
      token,
      body: { code },
    });
  const logIn = async () => {
    const { data } = await request<AuthResponse>('POST', '/auth/login', {
      body: { email: asha.email, password: asha.password },
    });
    return data;
  };
  const verify = async (code: string, twoFactorToken?: string) => {
    const answer = await logIn();
    assert.ok(answer.twoFactorRequired && !('tokens' in answer));
    const body = { code, twoFactorToken: twoFactorToken ?? answer.twoFactorToken };
    const { status, data } = await request<ErrorBody>('POST', '/auth/2fa/verify', { body });
    return status === 200 ? status : data.error.code;
  };

  const setUp = (password: string) =>
    request<TwoFactorSetup & ErrorBody>('POST', '/users/me/2fa/setup', { token, body: { password } });
  assert.equal((await setUp('a guess')).status, 403, 'an unlocked phone is not enough');
  const { data: setup } = await setUp(asha.password);
  assert.match(setup.qrCodeDataUrl, /^data:image\/png;base64,/);
  const [stored] = services.db.authenticators.list({ memberId: asha.id });
  assert.ok(!JSON.stringify(stored).includes(setup.secret));
  assert.ok(!('twoFactorRequired' in (await logIn())), 'not before a code was given');

  assert.equal((await enable('000000')).status, 422);
  const code = appCode(setup.secret, now());
  const { data: unseen } = await enable(code);
  const inHindi = code.replace(/\d/g, (digit) => '०१२३४५६७८९'.charAt(Number(digit)));
  const { data: enabled } = await enable(inHindi);
  assert.equal(new Set([...unseen.recoveryCodes, ...enabled.recoveryCodes]).size, 20);
  assert.equal((await setUp(asha.password)).data.error.code, 'two_factor_already_on');
  assert.equal(services.db.notifications.list({ memberId: asha.id }).length, 2);

  assert.equal(await verify(code), 'invalid_code', 'each code works once');
  pass(0.5);
  const unanswered = await logIn();
  assert.ok(unanswered.twoFactorRequired);
  const next = appCode(setup.secret, now());
  const { twoFactorToken } = unanswered;
  const phones = () => services.db.sessions.list({ memberId: asha.id }).length;
  const before = phones();
  for (const _again of [false, true]) assert.equal(await verify(next, twoFactorToken), 200);
  assert.equal(await verify(next), 'invalid_code', 'nor for another sign-in');
  pass(0.5);
  const latest = appCode(setup.secret, now());
  const { data: phone } = await request<SignedInResponse>('POST', '/auth/2fa/verify', {
    body: { code: latest, twoFactorToken },
  });
  assert.equal(phones(), before + 1, 'answers that were lost leave no phones behind');
  const used = { token: phone.tokens.accessToken };
  await request('GET', '/users/me', used);
  assert.equal(await verify(latest, twoFactorToken), 'two_factor_expired', 'its answer has come');
  await request('POST', '/auth/logout', { body: phone.tokens });
  assert.equal(await verify(latest, twoFactorToken), 'invalid_code', 'nor after a sign-out');

  assert.equal(await verify(unseen.recoveryCodes[0]!), 'invalid_code', 'only the latest count');
  const [recoveryCode = ''] = enabled.recoveryCodes;
  assert.equal(await verify(` ${recoveryCode.toLowerCase()} `), 200);
  assert.equal(await verify(recoveryCode), 'invalid_code');

  const early = await logIn();
  assert.ok(early.twoFactorRequired);
  pass(5);
  assert.equal(await verify(appCode(setup.secret, now()), early.twoFactorToken), 'two_factor_expired');

  for (const expected of ['invalid_code', 'invalid_code', 'invalid_code', 'too_many_attempts']) {
    assert.equal(await verify('123456'), expected, 'signing in anew gives no new guesses');
  }

  const disable = async (password: string) =>
    (await request('POST', '/users/me/2fa/disable', { token, body: { password } })).status;
  assert.equal(await disable('a guess'), 403);
  assert.ok((await logIn()).twoFactorRequired);
  assert.equal(await disable(asha.password), 204);
  assert.ok(!(await logIn()).twoFactorRequired);
});
