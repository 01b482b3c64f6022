import { extractErrorStatus } from '../../../api/http/errors';
import type { SetChange, SetInput, SetLog, SetOrigin } from '../../../api/training/workoutSessions';
import {
  findQueuedSet,
  MAX_NOTICES,
  type OfflineQueueItem,
  type OfflineSetQueue,
  type QueuedSet,
  type QueuedUpdate,
  type RejectedSetNotice,
  type RejectionReason,
  replaceItem,
} from './offlineSetQueue';
import { isCopyOf, isSetRow } from './queuedSession';
import { inputChange } from './setValues';

type FailureClass =
  | { kind: 'retry' }
  /** The server doesn't accept this member's requests at present. */
  | { kind: 'stop' }
  | { kind: 'reject'; reason: RejectionReason };

export type DrainOptions = {
  userId: string;
  /** The live record. It may change at any moment: it is read anew after every wait. */
  read(): OfflineSetQueue;
  /** "soon" is for what may stay on the device until then: sent again, it would be recognised. */
  write(record: OfflineSetQueue, when?: 'now' | 'soon'): void;
  /** Resolves when the live record is on the device, or when the device has failed too often. */
  stored(): Promise<void>;
  api: {
    fetchSession(sessionId: string): Promise<{ setLogs: SetLog[] }>;
    postSet(sessionId: string, set: SetInput & SetOrigin): Promise<SetLog>;
    patchSet(sessionId: string, setId: string, change: SetChange): Promise<unknown>;
    deleteSet(sessionId: string, setId: string): Promise<unknown>;
    patchProgress(sessionId: string, currentExerciseIndex: number): Promise<unknown>;
  };
  /** Told of each queued set that the server now has. */
  onSetSaved?(sessionId: string, row: SetLog, localId: string): void;
  /** Told of each other change that the server now has. */
  onUpdateSaved?(item: QueuedUpdate): void;
  /** Epoch milliseconds. */
  now(): number;
};

export type DrainResult = {
  sent: number;
  rejected: RejectedSetNotice[];
  stopped: null | 'stop' | 'retry';
  /** Whose changes were taken up, with or without success. */
  sessions: string[];
};

export const classifyFailure = (failure: unknown): FailureClass => {
  switch (extractErrorStatus(failure)) {
    case 401:
    case 403:
      return { kind: 'stop' };
    case 409:
      return { kind: 'reject', reason: 'closed' };
    case 404:
      return { kind: 'reject', reason: 'not_found' };
    case 400:
    case 422:
      return { kind: 'reject', reason: 'invalid' };
    default:
      return { kind: 'retry' };
  }
};

/** `stored` is what the server took; the member may have changed or deleted the set since. */
export const settleSentSet = (
  queue: OfflineSetQueue,
  localId: string,
  setId: string,
  stored: SetInput | SetLog,
): OfflineSetQueue => {
  const item = findQueuedSet(queue, localId);
  // A sent set leaves the queue before its answer only with the account of its member.
  if (!item) return queue;
  const { userId, sessionId, queuedAt } = item;
  const by = { userId, sessionId, queuedAt };
  if (item.withdrawn) return replaceItem(queue, item, { ...by, kind: 'delete', setId });
  const change = inputChange(stored, item.input);
  return Object.keys(change).length > 0
    ? replaceItem(queue, item, { ...by, kind: 'edit', setId, change })
    : replaceItem(queue, item);
};

/** Sends single items. What it learns of the server's rows holds for one drain only. */
const createSender = ({ read, write, stored, api, onSetSaved, onUpdateSaved }: DrainOptions) => {
  const rowsBySession = new Map<string, SetLog[]>();
  const claimed = new Set<string>();

  const rowsOf = async (sessionId: string) => {
    const rows = rowsBySession.get(sessionId) ?? (await api.fetchSession(sessionId)).setLogs;
    rowsBySession.set(sessionId, rows);
    return rows;
  };

  const sendSet = async ({ sessionId, localId, sentInput }: QueuedSet) => {
    const rows = sentInput === null ? [] : await rowsOf(sessionId);
    const item = findQueuedSet(read(), localId);
    if (!item) return undefined;
    const existing = rows.find((row) => !claimed.has(row.id) && isCopyOf(item, row));
    if (!existing && item.withdrawn) {
      write(replaceItem(read(), item));
      return undefined;
    }
    if (!existing) {
      write(replaceItem(read(), item, { ...item, sentInput: item.input }));
      await stored();
    }
    const { input, loggedAt } = item;
    const row = existing ?? (await api.postSet(sessionId, { ...input, localId, loggedAt }));
    if (!isSetRow(row)) throw new Error("The server's reply was not a set");
    claimed.add(row.id);
    onSetSaved?.(sessionId, row, localId);
    // What another phone has changed in it since stays.
    const settled = settleSentSet(read(), localId, row.id, existing ? (item.sentInput ?? input) : row);
    const isOver = settled.items.length < read().items.length;
    write(settled, isOver ? 'soon' : 'now');
    return row;
  };

  const sendUpdate = async (item: QueuedUpdate) => {
    const { sessionId } = item;
    if (item.kind === 'edit') await api.patchSet(sessionId, item.setId, item.change);
    else if (item.kind === 'progress') await api.patchProgress(sessionId, item.currentExerciseIndex);
    else {
      await api.deleteSet(sessionId, item.setId);
      claimed.add(item.setId);
    }
    onUpdateSaved?.(item);
    // A newer change that has taken its place in the meantime stays.
    write(replaceItem(read(), item));
  };

  return async (item: OfflineQueueItem): Promise<SetLog | undefined> => {
    if (item.kind === 'set') return sendSet(item);
    // As long as the device still holds the set that a row came from, a restart looks for that row as it was sent.
    await stored();
    await sendUpdate(item);
    return undefined;
  };
};

/** Takes a refused item out and gives it back, unless it is a set that the member has deleted meanwhile. */
const dropRefused = ({ read, write }: DrainOptions, item: OfflineQueueItem): OfflineQueueItem | undefined => {
  const current = item.kind === 'set' ? findQueuedSet(read(), item.localId) : item;
  if (current) write(replaceItem(read(), current));
  return current?.kind === 'set' && current.withdrawn ? undefined : current;
};

/**
 * Sends one change whose caller waits for the answer. A refusal is the caller's to show: it is thrown and
 * leaves no notice.
 */
export const sendAtOnce = async (
  options: DrainOptions,
  item: OfflineQueueItem,
): Promise<{ stopped: DrainResult['stopped']; row?: SetLog }> => {
  try {
    return { stopped: null, row: await createSender(options)(item) };
  } catch (failure) {
    const { kind } = classifyFailure(failure);
    if (kind !== 'reject') return { stopped: kind };
    if (dropRefused(options, item)) throw failure;
    return { stopped: null };
  }
};

/** Sends the member's queued changes in order, until none is left or one gets no clear answer. */
export const drainQueue = async (options: DrainOptions, maxSteps = 500): Promise<DrainResult> => {
  const { userId, read, write, now } = options;
  const send = createSender(options);
  const result: DrainResult = { sent: 0, rejected: [], stopped: null, sessions: [] };
  for (let step = 0; step < maxSteps; step += 1) {
    const item = read().items.find((queued) => queued.userId === userId);
    if (!item) break;
    const { sessionId } = item;
    if (!result.sessions.includes(sessionId)) result.sessions.push(sessionId);
    try {
      await send(item);
      result.sent += 1;
    } catch (failure) {
      const failed = classifyFailure(failure);
      if (failed.kind !== 'reject') {
        result.stopped = failed.kind;
        break;
      }
      const refused = dropRefused(options, item);
      if (refused?.kind !== 'set') continue;
      const { exerciseId, setNumber } = refused.input;
      const { reason } = failed;
      const at = new Date(now()).toISOString();
      const notice = { userId, sessionId, exerciseId, setNumber, reason, at };
      result.rejected.push(notice);
      write({ ...read(), rejected: [...read().rejected, notice].slice(-MAX_NOTICES) });
    }
  }
  return result;
};
