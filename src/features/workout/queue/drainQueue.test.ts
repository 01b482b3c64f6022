import type { SetInput, SetLog } from '../../../api/training/workoutSessions';
import { classifyFailure, type DrainOptions, drainQueue } from './drainQueue';
import { createFakeSetServer, requestFailure } from './fakeSetServer';
import {
  EMPTY_QUEUE,
  editQueuedSet,
  type OfflineQueueItem,
  type OfflineSetQueue,
  type QueuedSet,
  removeQueuedSet,
} from './offlineSetQueue';

const by = { userId: 'asha', sessionId: 'monday', queuedAt: '2026-01-05T06:00:00.000Z' };
const input: SetInput = { exerciseId: 'squat', setNumber: 1, reps: 8 };
/** As earlier versions of the app stored it. */
const squat = (localId: string, changes: Partial<QueuedSet> = {}): QueuedSet => ({
  ...by,
  kind: 'set',
  localId,
  input,
  loggedAt: by.queuedAt,
  ...changes,
});
const edit = (setId: string): OfflineQueueItem => ({ ...by, kind: 'edit', setId, change: { reps: 5 } });

const prepare = (items: OfflineQueueItem[], api: Partial<DrainOptions['api']> = {}) => {
  const server = createFakeSetServer();
  let queue: OfflineSetQueue = { ...EMPTY_QUEUE, items };
  const options: DrainOptions = {
    userId: 'asha',
    read: () => queue,
    write: (record) => {
      queue = record;
    },
    stored: async () => {},
    api: {
      fetchSession: async (id) => server.read(id),
      postSet: async (id, set) => server.add(id, set),
      patchSet: async (id, setId, change) => server.edit(id, setId, change),
      deleteSet: async (id, setId) => server.remove(id, setId),
      patchProgress: async (id, index) => server.move(id, index),
      ...api,
    },
    now: () => Date.parse('2026-01-05T07:00:00.000Z'),
  };
  const rows = () => server.read('monday').setLogs.map(({ id, reps }) => `${id}: ${reps}`);
  return { server, options, rows, items: () => queue.items, rejected: () => queue.rejected };
};

test.each([
  [undefined, 'retry'],
  [401, 'stop'],
  [403, 'stop'],
  [409, 'closed'],
  [404, 'not_found'],
  [400, 'invalid'],
  [422, 'invalid'],
  [429, 'retry'],
  [500, 'retry'],
  // The sign-in page of a hotel's network.
  [200, 'retry'],
])('status %s means %s', (status, meaning) => {
  const failed = classifyFailure(requestFailure(status));
  expect(failed.kind === 'reject' ? failed.reason : failed.kind).toBe(meaning);
});

test('of two equal sets, one stands for the row that the server already has', async () => {
  const { server, options, rows, items } = prepare([squat('a'), squat('b'), edit('row-1')]);
  server.add('monday', input);
  const saved: string[] = [];
  options.onSetSaved = (_, row, localId) => saved.push(`${localId} is ${row.id}`);

  expect(await drainQueue(options)).toEqual({ sent: 3, rejected: [], stopped: null, sessions: ['monday'] });
  expect(saved).toEqual(['a is row-1', 'b is monday.b']);
  expect(rows()).toEqual(['row-1: 5', 'monday.b: 8']);
  expect(items()).toEqual([]);
});

test('an equal set of another phone is neither taken for this one nor deleted with it', async () => {
  const sent = { sentInput: input };
  const { server, options, rows } = prepare([
    squat('local-a', sent),
    squat('local-b', { ...sent, withdrawn: true }),
    squat('local-c', { input: { ...input, weightKg: 60 }, ...sent }),
  ]);
  // The other phone has corrected the last one.
  server.add('monday', { ...input, localId: 'local-other' });
  server.add('monday', { ...input, reps: 9, localId: 'local-c' });
  await drainQueue(options);
  expect(rows()).toEqual(['monday.local-other: 8', 'monday.local-c: 9', 'monday.local-a: 8']);
  expect(server.read('monday').setLogs[1]).toMatchObject({ weightKg: 60 });
});

test('sets that are changed or deleted while they are sent end as the member wants them', async () => {
  const { server, options, rows } = prepare([squat('a'), squat('b'), squat('c')]);
  options.api.postSet = async (id, set) => {
    const row = server.add(id, set);
    if (row.id === 'monday.a') options.write(editQueuedSet(options.read(), 'a', { reps: 9 }));
    if (row.id === 'monday.b') options.write(removeQueuedSet(options.read(), 'b'));
    return row;
  };
  await drainQueue(options);
  expect(rows()).toEqual(['monday.a: 9', 'monday.c: 8']);
});

test('a set whose first request arrives late, and as it was then, ends as the member changed it', async () => {
  const changed = { input: { ...input, reps: 9 }, sentInput: input };
  const { server, options, rows } = prepare([squat('a', changed)]);
  const late = async () => server.read('monday').setLogs[0] ?? server.add('monday', input);
  options.api.postSet = late;
  await drainQueue(options);
  expect(rows()).toEqual(['row-1: 9']);
});

test('a refused set leaves a notice, unless the member has deleted it', async () => {
  const refusals = Array.from({ length: 21 }, (_, index) =>
    squat(`refused ${index}`, { input: { ...input, setNumber: index + 1 } }),
  );
  const withdrawn = squat('withdrawn', { sentInput: input, withdrawn: true });
  const { options, items, rejected } = prepare([withdrawn, ...refusals, edit('lost')], {
    fetchSession: async () => {
      throw requestFailure(404);
    },
  });
  const result = await drainQueue(options);
  expect(result).toMatchObject({ sent: 0, stopped: null });
  expect(result.rejected).toHaveLength(21);
  expect(items()).toEqual([]);
  expect(rejected()).toHaveLength(20);
  expect(rejected()[0]).toEqual({
    userId: 'asha',
    sessionId: 'monday',
    exerciseId: 'squat',
    setNumber: 2,
    reason: 'not_found',
    at: '2026-01-05T07:00:00.000Z',
  });
});

test.each([
  [requestFailure(401), 'stop'],
  [requestFailure(503), 'retry'],
  [null, 'retry'],
])('without a clear answer the queue stays (%#)', async (failure, stopped) => {
  const ravis = squat('ravi’s', { userId: 'ravi' });
  const { options, items } = prepare([ravis, squat('a'), edit('row-1')], {
    postSet: async () => {
      if (failure) throw failure;
      return {} as SetLog;
    },
  });
  expect(await drainQueue(options)).toMatchObject({ sent: 0, stopped });
  expect(items()).toEqual([ravis, squat('a', { sentInput: input }), edit('row-1')]);
});
