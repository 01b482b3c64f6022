import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import { startTestServer } from '../testServer';
import { area } from './area';
import { Failure } from './failures';

test('the same key does nothing twice, also while it is under way; what has failed can be asked for again', async (t) => {
  t.mock.method(console, 'error', () => undefined);
  let [done, isRefused, isBroken] = [0, true, true];
  const drinks = area('/drinks', ({ post, member, db }) => {
    post('/slow', async () => {
      await setTimeout(20);
      done += 1;
      return { done };
    });
    post('/', () => {
      db.members.update({ id: member().id }, { fullName: `${member().fullName}!` });
      if (isBroken) throw new Error('A fault of ours');
      if (isRefused) throw new Failure(409, 'too_early', 'Not yet.');
    });
  });
  const { request, signUp, pass, services } = startTestServer({ areas: [drinks] });
  const [asha, ravi] = [await signUp(), await signUp()];
  const ask = (path: string, { accessToken: token } = asha) =>
    request('POST', path, { token, headers: { 'idempotency-key': path } });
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

  const kept = () => services.db.givenAnswers.list({ memberId: asha.id }).length;
  assert.equal(kept(), 2);
  pass(24 * 60 + 1);
  const { accessToken } = services.sessions.start(ravi.id, 'A phone');
  await ask('/drinks', { ...ravi, accessToken });
  assert.equal(kept(), 0);
});
