import type { ActivityInput } from '../../../api/activity/activities';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { storeTokens } from '../../../api/http/tokens';
import { sendFinished, stopSending } from './sendFinished';

const RUN: ActivityInput = {
  kind: 'run',
  startedAt: '2026-05-04T01:00:00.000Z',
  durationSeconds: 3600,
  distanceMeters: 10_000,
  source: 'manual',
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  stopFakeServer();
  jest.useRealTimers();
});

test.each<[string, 'no answer' | [number], number]>([
  ['without an answer', 'no answer', 2],
  ['while the server is in trouble', [500], 2],
  ['too soon after others', [429], 2],
  ['with a sign-in that could not be renewed', [401], 2],
  ['with a fault of its own', [422], 1],
])('a run sent %s, after its page was left', async (_, firstAnswer, times) => {
  await storeTokens('access', 'refresh');
  let saves = 0;
  startFakeServer(({ line }) => {
    if (line === 'POST /auth/refresh') return 'no answer';
    saves += 1;
    return saves === 1 ? firstAnswer : [200, {}];
  });
  void sendFinished(RUN, () => true).catch(() => {});
  await jest.advanceTimersByTimeAsync(30_000);
  expect(saves).toBe(times);
});

test('a run that arrived without an answer and was deleted since does not come back', async () => {
  const sent = startFakeServer(() => 'no answer');
  const saved = sendFinished(RUN, () => true);
  await jest.advanceTimersByTimeAsync(5000);
  stopSending(RUN);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await saved).toBeNull();
  expect(sent).toHaveLength(1);
});
