import {
  EMPTY_QUEUE,
  editQueuedSet,
  enqueueSet,
  newLocalSetId,
  type OfflineSetQueue,
  type QueuedSet,
  queueAgain,
  queueDelete,
  queueEdit,
  queueProgress,
  removeQueuedSet,
} from './offlineSetQueue';
import { parseQueue } from './parseQueue';

const by = { userId: 'asha', sessionId: 'monday', queuedAt: '2026-01-05T06:00:00.000Z' };
const squat = (localId: string, changes: Partial<QueuedSet> = {}): QueuedSet => ({
  ...by,
  kind: 'set',
  localId,
  input: { exerciseId: 'squat', setNumber: 1, reps: 8 },
  loggedAt: by.queuedAt,
  sentInput: null,
  ...changes,
});
const queueOf = (...items: OfflineSetQueue['items']): OfflineSetQueue => ({ ...EMPTY_QUEUE, items });

test('a local id tells its time and the draw', () => {
  expect(newLocalSetId(1_700_000_000_000, 0.5)).toBe('local-loyw3v28-i00000');
  expect(newLocalSetId(1_700_000_000_000, 0)).toBe('local-loyw3v28-000000');
});

test('changes of a stored set merge until the server has them', () => {
  const edited = queueEdit(
    queueEdit(queueOf(squat('a')), by, 'row-1', { reps: 8, weightKg: 60 }),
    by,
    'row-1',
    // A caller's way of leaving the repetitions alone.
    { weightKg: null, reps: undefined },
  );
  const edit = { ...by, kind: 'edit', setId: 'row-1', change: { reps: 8, weightKg: null } };
  expect(edited.items).toEqual([squat('a'), edit]);

  const deleted = queueDelete(queueProgress(edited, by, 2), by, 'row-1');
  expect(deleted.items.map(({ kind }) => kind)).toEqual(['set', 'progress', 'delete']);
  expect(queueDelete(deleted, by, 'row-1')).toEqual(deleted);
  expect(queueEdit(deleted, by, 'row-1', { reps: 9 })).toBe(deleted);

  const moved = queueProgress(queueProgress(deleted, by, 3), { ...by, sessionId: 'tuesday' }, 1);
  expect(moved.items.slice(2)).toEqual([
    { ...by, kind: 'progress', currentExerciseIndex: 3 },
    { ...by, sessionId: 'tuesday', kind: 'progress', currentExerciseIndex: 1 },
  ]);
});

test('a queued set is changed and deleted on the phone, but stays once it may be on the server', () => {
  const input = { exerciseId: 'squat', setNumber: 1, reps: 8, weightKg: 60, note: 'deep', isWarmup: true };
  const queue = queueOf(squat('a', { input }), squat('b', { sentInput: input }));

  const edited = editQueuedSet(queue, 'a', { reps: 9, weightKg: null, note: '', isWarmup: false, rpe: 7 });
  expect(edited.items[0]).toEqual(
    squat('a', { input: { exerciseId: 'squat', setNumber: 1, reps: 9, rpe: 7 } }),
  );

  const removed = removeQueuedSet(removeQueuedSet(queue, 'a'), 'b');
  expect(removed.items).toEqual([squat('b', { sentInput: input, withdrawn: true })]);
  expect(removeQueuedSet(removed, 'b')).toBe(removed);
});

test('sets logged before the stored queue was read go behind it, with numbers of their own', () => {
  const stored = queueOf(squat('a'), { ...by, kind: 'edit', setId: 'row-1', change: { reps: 8 } });
  const found = queueAgain(
    stored,
    queueOf(squat('b'), { ...by, kind: 'delete', setId: 'row-1' }, squat('c', { sessionId: 'tuesday' })),
  );
  expect(found.items).toEqual([
    squat('a'),
    squat('b', { input: { exerciseId: 'squat', setNumber: 2, reps: 8 } }),
    { ...by, kind: 'delete', setId: 'row-1' },
    squat('c', { sessionId: 'tuesday' }),
  ]);
  expect(queueAgain(stored, EMPTY_QUEUE)).toBe(stored);
});

test('what is malformed or older than 14 days is dropped from the stored text', () => {
  const now = Date.parse('2026-01-19T06:00:00.000Z');
  const notice = {
    userId: 'asha',
    sessionId: 'monday',
    exerciseId: 'squat',
    setNumber: 1,
    reason: 'closed',
    at: by.queuedAt,
  };
  const kept = [squat('a'), { ...by, kind: 'progress', currentExerciseIndex: 0 }];
  const text = JSON.stringify({
    items: [
      squat('old', { queuedAt: '2026-01-05T05:59:59.999Z' }),
      ...kept,
      squat('undated', { queuedAt: 'yesterday' }),
      { ...by, kind: 'set', localId: 'x', input: { exerciseId: 'squat' } },
      { ...by, kind: 'edit', setId: 'row-1' },
      { ...by, kind: 'toString' },
      null,
    ],
    rejected: [notice, { ...notice, sessionId: undefined }, 'x'],
  });
  expect(parseQueue(text, now)).toEqual({ items: kept, rejected: [notice], firstWay: [] });
  for (const broken of [null, '', '{', 'null', '7', '{"items":{}}']) {
    expect(parseQueue(broken, now)).toEqual(EMPTY_QUEUE);
  }
});

test('a set joins the queue once', () => {
  const queue = enqueueSet(EMPTY_QUEUE, squat('a'));
  expect(enqueueSet(queue, squat('a'))).toBe(queue);
});
