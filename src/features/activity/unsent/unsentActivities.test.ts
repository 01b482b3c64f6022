import type { ActivityInput } from '../../../api/activity/activities';
import { later, type SentRequest, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { storeTokens } from '../../../api/http/tokens';
import { keyValueStore, resetKeyValueStore } from '../../../platform/keyValueStore.fake';
import { createUnsentActivities } from './unsentActivities';

const RUN: ActivityInput = {
  kind: 'run',
  startedAt: '2026-05-04T01:00:00.000Z',
  durationSeconds: 3600,
  distanceMeters: 10_000,
  source: 'manual',
};

type Answer = 'no answer' | [number];
let answer: () => Answer | Promise<Answer>;
let requests: SentRequest[];
const sent = () => requests.filter(({ line }) => line === 'POST /activities').map(({ body }) => body);
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

/** The app as it is opened for a member. */
const open = async (memberId = 'asha') => {
  const activities = createUnsentActivities();
  await activities.memberReady(memberId);
  await pass(0);
  return activities;
};

beforeEach(async () => {
  jest.useFakeTimers();
  await storeTokens('access', 'refresh');
  answer = () => 'no answer';
  requests = startFakeServer(({ line }) => (line === 'POST /activities' ? answer() : 'no answer'));
});
afterEach(() => {
  stopFakeServer();
  resetKeyValueStore();
  jest.useRealTimers();
});

test.each<[string, Answer, number]>([
  ['without an answer', 'no answer', 2],
  ['while the server is in trouble', [500], 2],
  ['too soon after others', [429], 2],
  ['with a sign-in that could not be renewed', [401], 2],
  ['with a fault of its own', [422], 1],
])('a run sent %s', async (_, firstAnswer, times) => {
  const { save, waiting } = await open();
  answer = () => (sent().length === 1 ? firstAnswer : [200]);
  await expect(save(RUN)).rejects.toThrow();
  expect(waiting()).toEqual([RUN]);
  await pass(60);
  expect(sent()).toHaveLength(times);
  expect(waiting()).toHaveLength(2 - times);
});

test('a run without a network waits through restarts and other members for its own', async () => {
  const first = await open();
  await expect(first.save(RUN)).rejects.toThrow();
  await first.signedOut();
  await pass(3600);
  answer = () => [200];
  await (await open('ravi')).signedOut();
  expect(sent()).toHaveLength(1);

  const arrived = jest.fn();
  const later = createUnsentActivities();
  later.onArrival(arrived);
  await later.memberReady('asha');
  await pass(1);
  expect([sent().at(-1), arrived.mock.calls]).toEqual([RUN, [[RUN]]]);
  await open();
  expect(sent()).toHaveLength(2);
});

test('a run for which the phone had no room is kept once there is some', async () => {
  const { save } = await open();
  jest.spyOn(keyValueStore, 'set').mockRejectedValueOnce(new Error('The disk is full.'));
  await expect(save(RUN)).rejects.toThrow();
  await pass(0);
  expect((await open()).waiting()).toEqual([RUN]);
});

test.each([
  ['discarded or deleted', (activities: ReturnType<typeof createUnsentActivities>) => activities.giveUp(RUN)],
  ['of a deleted account', (activities) => activities.signedOut().then(() => activities.erase('asha'))],
])('a run %s does not come back', async (_, end) => {
  const activities = await open();
  await expect(activities.save(RUN)).rejects.toThrow();
  answer = () => [200];
  await end(activities);
  await pass(600);
  await open();
  expect(sent()).toHaveLength(1);
});

test('what the member wrote last is what the server has at the end', async () => {
  const { save, waiting } = await open();
  const slow = later<Answer>();
  answer = () => slow.promise;
  const first = save(RUN);
  await pass(1);
  const second = save({ ...RUN, notes: 'Cool' });
  await pass(1);
  expect(sent()).toHaveLength(1);
  slow.give([200]);
  await Promise.all([first, second]);
  expect(sent()).toEqual([RUN, { ...RUN, notes: 'Cool' }]);
  expect(waiting()).toEqual([]);
});
