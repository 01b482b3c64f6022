import { resetSecureStore } from '../../platform/secureStore.fake';
import { apiClient } from './client';
import { type SentRequest, startFakeServer, stopFakeServer } from './fakeServer';
import { batchRequests } from './requestBatch';
import { storeTokens } from './tokens';

const SEVERAL = 'GET /several?of=%2Fwater&of=%2Fmeals%3Fdate%3D1';
const renewed = { tokens: { accessToken: 'new', refreshToken: 'r2' } };
const refused = (status: number) => ({ status, body: '{"error":{}}' });

let sent: SentRequest[];
const lines = () => sent.map(({ line }) => line);

/** What the two questions of a page come to. */
const ask = async () => {
  const answers: Promise<unknown>[] = [];
  const keep = (answer: Promise<{ data: unknown }>) =>
    answers.push(
      answer.then(
        ({ data }) => data,
        (failure) => failure.response?.status,
      ),
    );
  batchRequests(() => {
    keep(apiClient.get('/water'));
    keep(apiClient.get('/meals', { params: { date: 1 } }));
  });
  await jest.advanceTimersByTimeAsync(5000);
  return Promise.all(answers);
};

beforeEach(async () => {
  jest.useFakeTimers();
  await storeTokens('old', 'r1');
});
afterEach(() => {
  jest.useRealTimers();
  stopFakeServer();
  resetSecureStore();
});

test('what is asked together is one request, and each has its own answer or refusal, also after a refresh', async () => {
  sent = startFakeServer(({ line, token }) => {
    if (line === 'POST /auth/refresh') return [200, renewed];
    if (token === 'old') return [200, [refused(401), refused(401)]];
    return [200, [{ status: 200, body: '[1]' }, refused(403)]];
  });
  expect(await ask()).toEqual([[1], 403]);
  expect(lines()).toEqual([SEVERAL, 'POST /auth/refresh', SEVERAL]);
});

test('where that fails each is asked alone, and only so by a server that takes one question at a time', async () => {
  const alone = ['GET /water', 'GET /meals?date=1'];
  sent = startFakeServer(({ line }) => (line === SEVERAL ? 'no answer' : [200, { line }]));
  expect(await ask()).toEqual(alone.map((line) => ({ line })));
  expect(lines()).toEqual([SEVERAL, ...alone]);

  sent = startFakeServer(({ line }) => (line === SEVERAL ? [404] : [200, { line }]));
  await ask();
  expect(await ask()).toEqual(alone.map((line) => ({ line })));
  expect(lines()).toEqual([SEVERAL, ...alone, ...alone]);
});
