import { resetNetwork, setOnline } from '../../platform/network.fake';
import { apiClient } from './client';
import { isOutcomeUnknown } from './errors';
import { type SentRequest, startFakeServer, stopFakeServer } from './fakeServer';
import { clearTokens, storeTokens } from './tokens';

const KNOWN = { 'Idempotency-Key': 'known' };
const keysOf = (sent: SentRequest[]) => sent.map(({ headers }) => headers['idempotency-key']);

beforeEach(() => storeTokens('a', 'r'));
afterEach(async () => {
  resetNetwork();
  stopFakeServer();
  await clearTokens();
});

const weigh = (weightKg: number) => apiClient.postOnce('/measurements', { weightKg });

test('a change without an answer is sent again with its key, where the server knows keys', async () => {
  let lost = 1;
  const sent = startFakeServer(({ line }) =>
    line.startsWith('POST') && lost-- > 0 ? 'no answer' : [200, {}, KNOWN],
  );
  await expect(weigh(80.4)).rejects.toThrow();
  await apiClient.get('/measurements');
  lost = 1;
  await weigh(80.4);
  const [first, , ...again] = keysOf(sent);
  expect(again).toEqual([first, first]);
});

test('typed again after another figure, the same is another entry', async () => {
  let isLost = true;
  const sent = startFakeServer(() => (isLost ? 'no answer' : [200, {}]));
  await expect(weigh(80.4)).rejects.toThrow();
  isLost = false;
  await weigh(81.4);
  await weigh(80.4);
  expect(new Set(keysOf(sent)).size).toBe(3);
});

test('what a phone without a network never sent is not done, unless an earlier try may have arrived', async () => {
  const sent = startFakeServer(() => 'no answer');
  const isInDoubt = () => weigh(80.4).then(undefined, isOutcomeUnknown);
  setOnline(false);
  expect(await isInDoubt()).toBe(false);
  setOnline(true);
  expect(await isInDoubt()).toBe(true);
  setOnline(false);
  expect([await isInDoubt(), await isInDoubt()]).toEqual([true, true]);
  const [, ...keys] = keysOf(sent);
  expect(new Set(keys).size).toBe(1);
});
