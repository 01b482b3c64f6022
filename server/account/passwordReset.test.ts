import assert from 'node:assert/strict';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import { type ErrorBody, startTestServer } from '../testServer';

test('a forgotten password is replaced through a letter that only its owner gets', async () => {
  const { request, signUp, services, pass } = startTestServer();
  const { outbox } = services;
  const letters = () => readdirSync(outbox.folder).filter((name) => !name.startsWith('.'));
  const askFor = (email: string) =>
    request('POST', '/auth/forgot-password', { body: { email }, headers: { host: 'evil.example' } });
  const nextLetter = async () => {
    const before = letters();
    for (let tries = 0; tries < 1000; tries += 1) {
      const name = letters().find((each) => !before.includes(each));
      if (name) return join(outbox.folder, name);
      await setTimeout(5);
    }
    throw new Error('No letter came');
  };
  const reset = (token: string | undefined, newPassword = 'another one') =>
    request<ErrorBody>('POST', '/auth/reset-password', { body: { token, newPassword } });
  const asha = await signUp();

  assert.deepEqual(await askFor('nobody@example.in'), { status: 200, data: { emailSent: true } });
  const arrived = nextLetter();
  assert.deepEqual(await askFor(asha.email), { status: 200, data: { emailSent: true } });
  const file = await arrived;
  const letter = readFileSync(file, 'utf8');
  assert.equal(letters().length, 1);
  assert.equal(statSync(file).mode & 0o777, 0o600);
  assert.equal(statSync(outbox.folder).mode & 0o777, 0o700);
  assert.match(letter, new RegExp(`^To: ${asha.email}$`, 'm'));
  const [, token] = /^https:\/\/quvera\.example\/reset-password\?token=(\S+)$/m.exec(letter) ?? [];

  assert.equal((await reset(token, 'short')).data.error.code, 'validation_error');
  assert.equal((await reset(token)).status, 204);
  assert.equal((await reset(token)).data.error.code, 'invalid_reset_token');
  assert.equal((await request('GET', '/users/me', { token: asha.accessToken })).status, 401);
  const { refreshToken } = asha;
  assert.equal((await request('POST', '/auth/refresh', { body: { refreshToken } })).status, 401);
  const login = async (password: string) =>
    (await request('POST', '/auth/login', { body: { email: asha.email, password } })).status;
  assert.deepEqual([await login(asha.password), await login('another one')], [401, 200]);

  const late = nextLetter();
  await askFor(asha.email);
  const lateToken = /token=(\S+)/.exec(readFileSync(await late, 'utf8'))?.[1];
  pass(30);
  assert.equal((await reset(lateToken)).data.error.code, 'invalid_reset_token');
});
