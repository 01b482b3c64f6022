import { queryClient } from '../../../api/cache/queryClient';
import { workoutSessionQuery } from '../../../api/training/workoutSessions';
import { resetNetwork, setOnline } from '../../../platform/network.fake';
import { createOfflineSets } from './createOfflineSets';
import type { DrainOptions } from './drainQueue';
import { createFakeSetServer, requestFailure } from './fakeSetServer';

const squat = (setNumber: number) => ({ exerciseId: 'squat', setNumber, reps: 8 });
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);
/** A request that fails when the test says so. */
const held = () => {
  let fail = (_: Error) => {};
  const request = new Promise<never>((_, reject) => {
    fail = reject;
  });
  return { request, fail };
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  resetNetwork();
  queryClient.clear();
  jest.useRealTimers();
});

const createPhone = () => {
  const phone = {
    text: null as string | null,
    failing: false,
    get: async () => {
      if (phone.failing) throw new Error('Disk error');
      return phone.text;
    },
    set: async (_: string, text: string) => {
      if (phone.failing) throw new Error('Disk error');
      phone.text = text;
    },
  };
  return phone;
};

const createRequests = () => {
  const server = createFakeSetServer();
  const requests: DrainOptions['api'] = {
    fetchSession: async (id) => server.read(id),
    postSet: async (id, set) => server.add(id, set),
    patchSet: async (id, setId, change) => server.edit(id, setId, change),
    deleteSet: async (id, setId) => server.remove(id, setId),
    patchProgress: async (id, index) => server.move(id, index),
  };
  const numbers = () => server.read('monday').setLogs.map(({ setNumber }) => setNumber);
  return { server, requests, numbers };
};

/** Starts the app for Asha. */
const launch = async (phone: ReturnType<typeof createPhone>, requests: DrainOptions['api']) => {
  const app = createOfflineSets(phone, requests);
  const stop = app.startOfflineSets(queryClient);
  app.setOfflineSetsUser('asha');
  await pass(1000);
  return { ...app, stop };
};

test('a set is shown and stored before it leaves, and marked only once no answer has come', async () => {
  const phone = createPhone();
  const { requests } = createRequests();
  const app = await launch(phone, requests);
  const { request, fail } = held();
  let storedWhenSent = '';
  requests.postSet = () => {
    storedWhenSent = phone.text ?? '';
    return request;
  };

  const saving = app.saveSet('monday', squat(1));
  expect(app.statusOf('monday')).toMatchObject({ waiting: 0, quiet: true, items: [{ input: squat(1) }] });
  expect(app.waitingFor('monday')).toBe(1);
  await pass(9000);
  expect(JSON.parse(storedWhenSent).items).toMatchObject([{ sentInput: squat(1) }]);
  expect(app.statusOf('monday')).toMatchObject({ waiting: 0, quiet: true });

  const tries: number[] = [];
  const lost = Date.now();
  requests.fetchSession = async () => {
    tries.push((Date.now() - lost) / 1000);
    throw requestFailure();
  };
  fail(requestFailure());
  expect(await saving).toMatchObject({ queued: true, row: { setNumber: 1, pending: true } });
  expect(app.statusOf('monday')).toMatchObject({ waiting: 1, quiet: false });
  await pass(400_000);
  expect(tries).toEqual([10, 40, 100, 220, 340]);

  setOnline(false);
  setOnline(true);
  await pass(10_000);
  expect(tries.slice(5)).toHaveLength(2);
});

test('a refusal goes to the one who waits for it and leaves nothing behind', async () => {
  const { requests, server } = createRequests();
  const app = await launch(createPhone(), requests);
  requests.postSet = async () => {
    throw requestFailure(422);
  };
  await expect(app.saveSet('monday', squat(1))).rejects.toMatchObject({ response: { status: 422 } });
  expect(app.statusOf()).toMatchObject({ items: [], rejected: [] });

  // A server in trouble has refused nothing.
  requests.postSet = async () => {
    throw requestFailure(503);
  };
  expect(await app.saveSet('monday', squat(1))).toMatchObject({ queued: true });
  requests.postSet = async (id, set) => server.add(id, set);
  expect(await app.flushOfflineSets('monday')).toBe(0);
  expect(server.read('monday').setLogs).toHaveLength(1);
});

test('what follows a queued change waits for its turn', async () => {
  const { requests, server, numbers } = createRequests();
  const app = await launch(createPhone(), requests);
  const answers = [
    app.saveSet('monday', squat(1)),
    app.saveSet('monday', squat(2)),
    app.saveProgress('monday', 1),
  ];
  expect(await Promise.all(answers)).toMatchObject([{ queued: false }, { queued: true }, 'queued']);
  expect(app.statusOf('monday')).toMatchObject({ waiting: 0, quiet: true });
  await pass(100);
  expect(numbers()).toEqual([1, 2]);
  expect(server.read('monday').currentExerciseIndex).toBe(1);

  requests.postSet = async () => {
    throw requestFailure();
  };
  await app.saveSet('monday', squat(3));
  requests.postSet = async (id, set) => server.add(id, set);
  expect(await app.saveSet('monday', squat(4))).toMatchObject({ queued: true, row: { setNumber: 4 } });
  expect(await app.flushOfflineSets('monday')).toBe(0);
  expect(numbers()).toEqual([1, 2, 3, 4]);
});

test('stored sets outlive a device that can’t be read at first', async () => {
  const phone = createPhone();
  const { requests, numbers } = createRequests();
  setOnline(false);
  const before = await launch(phone, requests);
  await before.saveSet('monday', squat(1));
  await pass(0);
  before.stop();
  const stored = phone.text;
  expect(stored).toContain('"setNumber":1');

  phone.failing = true;
  const app = await launch(phone, requests);
  expect(app.statusOf('monday')).toMatchObject({ loaded: true, items: [] });
  setOnline(true);
  // Three tries in a row have failed: the set is sent although it can't be stored.
  await Promise.all([app.saveSet('monday', squat(2)), pass(2000)]);
  expect(numbers()).toEqual([2]);
  expect(phone.text).toBe(stored);

  phone.failing = false;
  expect(await app.flushOfflineSets('monday')).toBe(0);
  expect(numbers()).toEqual([2, 1]);
});

test('a set that was logged while the phone had lost its clock isn’t too old at the next start', async () => {
  const phone = createPhone();
  const { requests, server } = createRequests();
  const startedAt = new Date().toISOString();
  queryClient.setQueryData(workoutSessionQuery('monday').queryKey, { ...server.read('monday'), startedAt });
  setOnline(false);
  const app = await launch(phone, requests);
  jest.setSystemTime(new Date('2020-01-01T00:00:00Z'));
  await app.saveSet('monday', squat(1));
  await pass(0);
  app.stop();

  jest.setSystemTime(new Date(startedAt));
  const restarted = await launch(phone, requests);
  expect(restarted.waitingFor('monday')).toBe(1);
});

test('a set keeps its local id on an open screen, but not after a restart', async () => {
  const phone = createPhone();
  const { requests, server } = createRequests();
  setOnline(false);
  const app = await launch(phone, requests);
  const { row } = await app.saveSet('monday', squat(1));
  expect(await app.editSet('monday', row.id, { reps: 9 })).toBe('queued');
  setOnline(true);
  await pass(1000);
  expect(await app.editSet('monday', row.id, { reps: 10 })).toBe('saved');
  expect(server.read('monday').setLogs).toMatchObject([{ reps: 10 }]);
  app.stop();

  const restarted = await launch(phone, requests);
  await expect(restarted.removeSet('monday', row.id)).rejects.toThrow('That set is no longer on this phone.');
});

test('a set waits for its member while another is signed in', async () => {
  const phone = createPhone();
  const { requests, numbers, server } = createRequests();
  const app = await launch(phone, requests);
  const { request, fail } = held();
  requests.postSet = () => request;
  app.saveSet('monday', squat(1));
  await pass(100);
  app.setOfflineSetsUser(null);
  app.setOfflineSetsUser('ravi');
  // Sent with Ravi's token, it looks like a set of a workout that doesn't exist.
  fail(requestFailure(404));
  requests.postSet = async (id, set) => server.add(id, set);
  await pass(60_000);
  expect(app.statusOf()).toMatchObject({ waiting: 0, items: [] });
  expect(numbers()).toEqual([]);

  app.setOfflineSetsUser('asha');
  await pass(1000);
  expect(numbers()).toEqual([1]);

  setOnline(false);
  await app.saveSet('monday', squat(2));
  await app.eraseOfflineSets('asha');
  expect(phone.text).toBe('{"items":[],"rejected":[]}');
});

test('after a 401 the queue waits for a new reason to try', async () => {
  const { requests } = createRequests();
  const app = await launch(createPhone(), requests);
  const post = jest.fn(async () => {
    throw requestFailure(401);
  });
  requests.postSet = post;
  expect(await app.saveSet('monday', squat(1))).toMatchObject({ queued: true });
  await pass(600_000);
  expect(post).toHaveBeenCalledTimes(1);
  await app.syncNow();
  expect(post).toHaveBeenCalledTimes(2);
});
