import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import * as v from 'valibot';
import { startTestServer } from '../testServer';
import { area } from './area';
import { HttpError } from './httpErrors';
import { text } from './schemas';

test('the same key does nothing twice, also while it is under way; what has failed can be asked for again', async (t) => {
  t.mock.method(console, 'error', () => undefined);
  let [done, isRefused, isBroken] = [0, true, true];
  const drinks = area('/drinks', ({ post, member, db }) => {
    post('/slow', async () => {
      // Longer than a member's turn.
      await setTimeout(1500);
      done += 1;
      return { done };
    });
    post('/', () => {
      db.members.update({ id: member().id }, { fullName: `${member().fullName}!` });
      if (isBroken) throw new Error('A fault of ours');
      if (isRefused) throw new HttpError(409, 'too_early', 'Not yet.');
    });
  });
  const { request, signUp, services } = startTestServer({ areas: [drinks] });
  const [asha, ravi] = [await signUp(), await signUp()];
  const ask = (path: string, { accessToken: token } = asha) =>
    request('POST', path, { token, headers: { 'idempotency-key': 'k' } });
  const nameNow = () => services.db.members.find({ id: asha.id })!.fullName;

  const answers = await Promise.all([ask('/drinks/slow'), ask('/drinks/slow')]);
  assert.deepEqual(answers, [answers[0], answers[0]]);
  assert.deepEqual((await ask('/drinks/slow', ravi)).data, { done: 2 });
  const askDrink = async () => (await ask('/drinks')).status;

  assert.deepEqual([await askDrink(), nameNow()], [500, 'Asha'], 'a fault leaves nothing half done');
  isBroken = false;
  assert.deepEqual([await askDrink(), nameNow()], [409, 'Asha!'], 'a refusal keeps what led to it');
  isRefused = false;
  assert.deepEqual([await askDrink(), await askDrink(), nameNow()], [204, 204, 'Asha!!']);
});

test('an answer is given to the same member for the same words, for a day, and can be read by nobody else', async () => {
  const notes = area('/notes', ({ post }) => {
    post('/:id', { body: v.object({ words: text(100) }) }, ({ params, body }) => ({ ...params, ...body }));
  });
  const { request, signUp, pass, services } = startTestServer({ areas: [notes] });
  const [asha, ravi] = [await signUp(), await signUp()];
  const write = async (id: string, words: string, { accessToken: token } = asha) => {
    const headers = { 'idempotency-key': 'k' };
    return (await request('POST', `/notes/${id}`, { token, headers, body: { words } })).data;
  };
  for (const [id, words] of [
    ['a', 'the first note'],
    ['a', 'the second note'],
    ['b', 'the first note'],
  ] as const) {
    assert.deepEqual(await write(id, words), { id, words });
  }
  const kept = () => services.db.givenAnswers.list({ memberId: asha.id });
  assert.equal(kept().length, 3);
  assert.doesNotMatch(JSON.stringify(kept()), /first note|second note/);
  pass(24 * 60 + 1);
  await write('a', 'the first note', { ...ravi, ...services.sessions.start(ravi.id, 'A phone') });
  assert.equal(kept().length, 0);
});

test('what ends its own session can still be asked for again, which opens nothing', async () => {
  const { request, signUp, pass } = startTestServer();
  const { accessToken: token, password: currentPassword } = await signUp();
  const change = async (key: string, as = token) => {
    const body = { currentPassword, newPassword: 'another one' };
    const headers = { 'idempotency-key': key };
    return (await request('PATCH', '/users/me/password', { token: as, headers, body })).status;
  };
  assert.equal(await change('k'), 204);
  assert.deepEqual([await change('k'), await change('other'), await change('k', 'other')], [204, 401, 401]);
  for (const [method, path] of [
    ['GET', '/users/me/password'],
    ['GET', '/users/me'],
    ['DELETE', '/users/me'],
  ] as const) {
    assert.notEqual(
      (await request(method, path, { token, headers: { 'idempotency-key': 'k' } })).status,
      204,
    );
  }
  pass(11);
  assert.equal(await change('k'), 401);
});

test('a server whose clock begins in 1970 keeps what it says it has', async () => {
  const { request, signUp, now, pass, services } = startTestServer();
  pass(1 - now().getTime() / 60_000);
  const { accessToken: token, id: memberId } = await signUp();
  await request('POST', '/measurements', { token, body: { weightKg: 70 } });
  assert.equal(services.db.measurements.list({ memberId }).length, 1);
});

test('an account that is deleted twice at once is gone, which is no failure', async () => {
  const { request, signUp } = startTestServer();
  const { accessToken: token, password } = await signUp();
  const leave = () =>
    request('DELETE', '/users/me', { token, headers: { 'idempotency-key': 'k' }, body: { password } });
  assert.deepEqual(
    (await Promise.all([leave(), leave()])).map(({ status }) => status),
    [204, 204],
  );
});

test('nobody fills the disk with answers: not by looking, and not by many small changes', async () => {
  const { app, signUp, services } = startTestServer({ env: { MAX_ANSWER_BYTES_A_DAY: '5000' } });
  const { accessToken, id: memberId } = await signUp();
  const ask = async (method: string, key: string) => {
    const headers = {
      authorization: `Bearer ${accessToken}`,
      'content-type': 'application/json',
      'idempotency-key': key,
    };
    const body = method === 'PATCH' ? '{}' : undefined;
    return (await app.request('/api/users/me', { method, headers, body })).status;
  };
  const kept = () => services.db.givenAnswers.list({ memberId }).length;
  assert.deepEqual([await ask('HEAD', 'look'), kept()], [200, 0]);
  for (let change = 0; change < 20; change += 1) assert.equal(await ask('PATCH', `${change}`), 200);
  assert.ok(kept() > 0 && kept() < 20);
});
