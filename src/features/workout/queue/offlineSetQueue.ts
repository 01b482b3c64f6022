import type { SetChange, SetInput } from '../../../api/training/workoutSessions';
import { applyToInput, givenFields } from './setValues';

export type QueuedBy = {
  userId: string;
  sessionId: string;
  queuedAt: string;
};

/** A set that the server isn't known to have. */
export type QueuedSet = QueuedBy & {
  kind: 'set';
  /** The id under which the app shows it. */
  localId: string;
  input: SetInput;
  loggedAt: string;
  /**
   * What was last sent: without a clear answer the server may have it. Null before the first time. Earlier
   * versions of the app didn't store it, whether the set was sent or not.
   */
  sentInput?: SetInput | null;
  /** Deleted by the member after it was sent: it stays until the server's row of it is found or ruled out. */
  withdrawn?: true;
};

/** A change of something that the server has. */
export type QueuedUpdate = QueuedBy &
  (
    | { kind: 'edit'; setId: string; change: SetChange }
    | { kind: 'delete'; setId: string }
    | { kind: 'progress'; currentExerciseIndex: number }
  );

export type OfflineQueueItem = QueuedSet | QueuedUpdate;

export type RejectionReason = 'closed' | 'not_found' | 'invalid';

/** A set that the server refused. */
export type RejectedSetNotice = {
  userId: string;
  sessionId: string;
  exerciseId: string;
  setNumber: number;
  reason: RejectionReason;
  at: string;
};

/** One record for the phone, shared by all members who sign in on it. Items are sent from the front. */
export type OfflineSetQueue = {
  items: OfflineQueueItem[];
  rejected: RejectedSetNotice[];
  /**
   * Sessions whose changes are all on their first way to the server. The member needn't know that those are
   * only on this phone. Of the others they wait, as does everything that an earlier visit has left.
   */
  firstWay: string[];
};

// A function that changes nothing returns the very record it was given: nothing needs to be stored then.

export const EMPTY_QUEUE: OfflineSetQueue = { items: [], rejected: [], firstWay: [] };
export const MAX_NOTICES = 20;

export const LOCAL_SET_PREFIX = 'local-';
const LOCAL_ID_DRAWS = 36 ** 6;

export const isLocalSetId = (id: string): boolean => id.startsWith(LOCAL_SET_PREFIX);

/** `random` is drawn from 0 up to but not including 1. */
export const newLocalSetId = (timeMs: number, random: number): string => {
  const draw = Math.floor(random * LOCAL_ID_DRAWS).toString(36);
  return `${LOCAL_SET_PREFIX}${timeMs.toString(36)}-${draw.padStart(6, '0')}`;
};

const belongsTo =
  (userId: string, sessionId?: string | null) =>
  (entry: { userId: string; sessionId: string }): boolean =>
    entry.userId === userId && (sessionId == null || entry.sessionId === sessionId);

export const itemsFor = (queue: OfflineSetQueue, userId: string, sessionId?: string | null) =>
  queue.items.filter(belongsTo(userId, sessionId));

export const hasQueuedWork = (queue: OfflineSetQueue, userId: string, sessionId: string): boolean =>
  queue.items.some(belongsTo(userId, sessionId));

/** Counts changes of sets, not positions. */
export const waitingSetCount = (queue: OfflineSetQueue, userId: string, sessionId?: string | null): number =>
  itemsFor(queue, userId, sessionId).filter(({ kind }) => kind !== 'progress').length;

export const rejectedFor = (queue: OfflineSetQueue, userId: string, sessionId?: string | null) =>
  queue.rejected.filter(belongsTo(userId, sessionId));

export const clearRejected = (
  queue: OfflineSetQueue,
  userId: string,
  sessionId?: string | null,
): OfflineSetQueue => {
  const dismissed = belongsTo(userId, sessionId);
  const rejected = queue.rejected.filter((notice) => !dismissed(notice));
  return rejected.length === queue.rejected.length ? queue : { ...queue, rejected };
};

export const findQueuedSet = (queue: OfflineSetQueue, localId: string): QueuedSet | undefined =>
  queue.items.find((item): item is QueuedSet => item.kind === 'set' && item.localId === localId);

export const hasQueuedSet = (queue: OfflineSetQueue, localId: string): boolean =>
  findQueuedSet(queue, localId) !== undefined;

export const onFirstWay = (queue: OfflineSetQueue, sessionId: string): OfflineSetQueue =>
  queue.firstWay.includes(sessionId) ? queue : { ...queue, firstWay: [...queue.firstWay, sessionId] };

/** Once there was no answer, or can't be one. */
export const allWaiting = (queue: OfflineSetQueue): OfflineSetQueue =>
  queue.firstWay.length === 0 ? queue : { ...queue, firstWay: [] };

const append = (queue: OfflineSetQueue, item: OfflineQueueItem): OfflineSetQueue => ({
  ...queue,
  items: [...queue.items, item],
});

/** Puts something else, or nothing, in the place of an item. */
export const replaceItem = (
  queue: OfflineSetQueue,
  replaced: OfflineQueueItem,
  ...replacement: OfflineQueueItem[]
): OfflineSetQueue => ({
  ...queue,
  items: queue.items.flatMap((item) => (item === replaced ? replacement : item)),
});

export const enqueueSet = (queue: OfflineSetQueue, item: QueuedSet): OfflineSetQueue =>
  hasQueuedSet(queue, item.localId) ? queue : append(queue, item);

export const editQueuedSet = (
  queue: OfflineSetQueue,
  localId: string,
  change: SetChange,
): OfflineSetQueue => {
  const item = findQueuedSet(queue, localId);
  return item ? replaceItem(queue, item, { ...item, input: applyToInput(item.input, change) }) : queue;
};

export const removeQueuedSet = (queue: OfflineSetQueue, localId: string): OfflineSetQueue => {
  const item = findQueuedSet(queue, localId);
  if (!item || item.withdrawn) return queue;
  return item.sentInput ? replaceItem(queue, item, { ...item, withdrawn: true }) : replaceItem(queue, item);
};

export const queueEdit = (
  queue: OfflineSetQueue,
  by: QueuedBy,
  setId: string,
  change: SetChange,
): OfflineSetQueue => {
  if (queue.items.some((item) => item.kind === 'delete' && item.setId === setId)) return queue;
  const earlier = queue.items.find((item) => item.kind === 'edit' && item.setId === setId);
  const given = givenFields(change);
  return earlier?.kind === 'edit'
    ? replaceItem(queue, earlier, { ...earlier, change: { ...earlier.change, ...given } })
    : append(queue, { ...by, kind: 'edit', setId, change: given });
};

export const queueDelete = (queue: OfflineSetQueue, by: QueuedBy, setId: string): OfflineSetQueue => {
  const items = queue.items.filter((item) => item.kind !== 'edit' || item.setId !== setId);
  const deleted = items.some((item) => item.kind === 'delete' && item.setId === setId);
  return deleted ? { ...queue, items } : append({ ...queue, items }, { ...by, kind: 'delete', setId });
};

export const queueProgress = (
  queue: OfflineSetQueue,
  by: QueuedBy,
  currentExerciseIndex: number,
): OfflineSetQueue => {
  const inSession = belongsTo(by.userId, by.sessionId);
  const items = queue.items.filter((item) => item.kind !== 'progress' || !inSession(item));
  return append({ ...queue, items }, { ...by, kind: 'progress', currentExerciseIndex });
};

export const withoutMember = (queue: OfflineSetQueue, userId: string): OfflineSetQueue => ({
  ...queue,
  items: queue.items.filter((item) => item.userId !== userId),
  rejected: queue.rejected.filter((notice) => notice.userId !== userId),
});

/** Gives a set that was logged without knowledge of the queue a number behind those of its exercise there. */
const numberedAfter = (queue: OfflineSetQueue, item: QueuedSet): QueuedSet => {
  const { userId, sessionId, input } = item;
  const taken = itemsFor(queue, userId, sessionId).map((other) =>
    other.kind === 'set' && other.input.exerciseId === input.exerciseId ? other.input.setNumber : 0,
  );
  const setNumber = Math.max(input.setNumber, ...taken.map((number) => number + 1));
  return item.sentInput || setNumber === input.setNumber ? item : { ...item, input: { ...input, setNumber } };
};

/** Queues everything of a later record again, behind what an earlier one holds. */
export const queueAgain = (earlier: OfflineSetQueue, later: OfflineSetQueue): OfflineSetQueue => {
  const queue = later.items.reduce((queued, item) => {
    const { userId, sessionId, queuedAt } = item;
    const by = { userId, sessionId, queuedAt };
    if (item.kind === 'set') return enqueueSet(queued, numberedAfter(queued, item));
    if (item.kind === 'edit') return queueEdit(queued, by, item.setId, item.change);
    if (item.kind === 'delete') return queueDelete(queued, by, item.setId);
    return queueProgress(queued, by, item.currentExerciseIndex);
  }, earlier);
  const { rejected, firstWay } = later;
  if (rejected.length === 0 && firstWay.length === 0) return queue;
  return { ...queue, firstWay, rejected: [...queue.rejected, ...rejected].slice(-MAX_NOTICES) };
};
