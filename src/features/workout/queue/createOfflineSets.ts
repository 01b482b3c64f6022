import type { QueryClient } from '@tanstack/react-query';
import {
  type SetChange,
  type SetInput,
  type SetLog,
  type WorkoutSession,
  workoutSessionQuery,
} from '../../../api/training/workoutSessions';
import { clock } from '../../../platform/clock';
import { createListeners } from '../../../platform/createListeners';
import type { KeyValueStore } from '../../../platform/keyValueStore';
import { network } from '../../../platform/network';
import { onForeground } from '../../../platform/onForeground';
import { refreshSessions, updateCachedSession } from '../sessionCache';
import { createDelivery } from './createDelivery';
import type { DrainOptions } from './drainQueue';
import {
  clearRejected,
  editQueuedSet,
  enqueueSet,
  hasQueuedSet,
  isLocalSetId,
  newLocalSetId,
  type OfflineSetQueue,
  type QueuedBy,
  type QueuedSet,
  queueDelete,
  queueEdit,
  queueProgress,
  type RejectedSetNotice,
  removeQueuedSet,
  waitingSetCount,
  withoutMember,
} from './offlineSetQueue';
import { type OfflineSetsStatus, offlineSetsStatus } from './offlineSetsStatus';
import { pendingRow, withQueuedChanges, withSetLog } from './queuedSession';
import { createQueueStore } from './queueStore';

/** Whether the server has the change, or only this phone. */
export type ChangeAnswer = 'saved' | 'queued';

/**
 * The one live queue of the app. A change is queued and stored at once, whatever the network does; with
 * nothing of its session before it, it is also sent at once and its caller gets the server's answer.
 */
export const createOfflineSets = (
  device: Pick<KeyValueStore, 'get' | 'set'>,
  requests: DrainOptions['api'],
) => {
  let member: string | null = null;
  let online = true;
  let queryClient: QueryClient | null = null;
  let tellRejected: ((notices: RejectedSetNotice[]) => void) | null = null;
  /** The server's id of each queued set that was sent since the app started. */
  const sentSetIds = new Map<string, string>();
  const listeners = createListeners();
  const statuses = new Map<string | null, OfflineSetsStatus>();

  const notify = () => {
    statuses.clear();
    listeners.tell();
  };
  const queue = createQueueStore(device, notify);

  const { deliver, syncNow, ...delivery } = createDelivery({
    queue,
    api: requests,
    member: () => member,
    isOnline: () => online,
    onSetSaved: (sessionId, row, localId) => {
      sentSetIds.set(localId, row.id);
      if (queryClient) updateCachedSession(queryClient, sessionId, (session) => withSetLog(session, row));
    },
    onUpdateSaved: (item) => {
      const update = (session: WorkoutSession) => withQueuedChanges(session, [item], true);
      if (queryClient) updateCachedSession(queryClient, item.sessionId, update);
    },
    onResult: ({ sent, rejected, stopped, sessions }) => {
      // Without any answer there is nothing new to read, and the network is better left to the sets.
      if (queryClient && (!stopped || sent || rejected.length)) refreshSessions(queryClient, sessions);
      if (rejected.length) tellRejected?.(rejected);
    },
    onChange: notify,
  });

  const queuedBy = (userId: string, sessionId: string): QueuedBy => {
    const session = queryClient?.getQueryData(workoutSessionQuery(sessionId).queryKey);
    const startedAt = Date.parse(session?.startedAt ?? '') || 0;
    // A phone that has lost its clock would date the change years back, and drop it as too old at the next start.
    const queuedAt = new Date(Math.max(clock.now().getTime(), startedAt)).toISOString();
    return { userId, sessionId, queuedAt };
  };

  const saveSet = async (sessionId: string, input: SetInput): Promise<{ row: SetLog; queued: boolean }> => {
    const localId = newLocalSetId(clock.now().getTime(), Math.random());
    if (member === null) {
      const loggedAt = clock.now().toISOString();
      return { row: await requests.postSet(sessionId, { ...input, localId, loggedAt }), queued: false };
    }
    const by = queuedBy(member, sessionId);
    const item: QueuedSet = { ...by, kind: 'set', localId, input, loggedAt: by.queuedAt, sentInput: null };
    const { row } = await deliver(by, enqueueSet(queue.read(), item));
    return row ? { row, queued: false } : { row: pendingRow(item), queued: true };
  };

  const update = async (
    sessionId: string,
    merge: (queued: OfflineSetQueue, by: QueuedBy) => OfflineSetQueue,
    request: () => Promise<unknown>,
  ): Promise<ChangeAnswer> => {
    if (member === null) {
      await request();
      return 'saved';
    }
    const by = queuedBy(member, sessionId);
    const { queued } = await deliver(by, merge(queue.read(), by));
    return queued ? 'queued' : 'saved';
  };

  const serverIdOf = (setId: string): string => {
    const id = isLocalSetId(setId) ? sentSetIds.get(setId) : setId;
    if (id === undefined) throw new Error('That set is no longer on this phone. Close this and try again.');
    return id;
  };

  const editSet = async (sessionId: string, setId: string, change: SetChange): Promise<ChangeAnswer> => {
    if (hasQueuedSet(queue.read(), setId)) {
      queue.replace(editQueuedSet(queue.read(), setId, change));
      syncNow();
      return 'queued';
    }
    const id = serverIdOf(setId);
    return update(
      sessionId,
      (queued, by) => queueEdit(queued, by, id, change),
      () => requests.patchSet(sessionId, id, change),
    );
  };

  const removeSet = async (sessionId: string, setId: string): Promise<ChangeAnswer> => {
    if (hasQueuedSet(queue.read(), setId)) {
      queue.replace(removeQueuedSet(queue.read(), setId));
      syncNow();
      return hasQueuedSet(queue.read(), setId) ? 'queued' : 'saved';
    }
    const id = serverIdOf(setId);
    return update(
      sessionId,
      (queued, by) => queueDelete(queued, by, id),
      () => requests.deleteSet(sessionId, id),
    );
  };

  const saveProgress = (sessionId: string, currentExerciseIndex: number): Promise<ChangeAnswer> =>
    update(
      sessionId,
      (queued, by) => queueProgress(queued, by, currentExerciseIndex),
      () => requests.patchProgress(sessionId, currentExerciseIndex),
    );

  const waitingFor = (sessionId?: string | null): number =>
    member === null ? 0 : waitingSetCount(queue.read(), member, sessionId);

  const flushOfflineSets = async (sessionId?: string | null): Promise<number> => {
    await queue.stored();
    await syncNow();
    await delivery.finished();
    return waitingFor(sessionId);
  };

  const dismissRejected = (sessionId?: string | null) => {
    if (member !== null) queue.replace(clearRejected(queue.read(), member, sessionId));
  };

  /** For a deleted account. */
  const eraseOfflineSets = async (userId: string) => {
    await queue.stored();
    queue.replace(withoutMember(queue.read(), userId));
    await queue.stored();
  };

  const statusOf = (sessionId: string | null = null): OfflineSetsStatus => {
    const known = statuses.get(sessionId);
    if (known) return known;
    const status = {
      loaded: queue.isLoaded(),
      kept: queue.isKept(),
      online,
      syncing: delivery.isRunning(),
      ...offlineSetsStatus(queue.read(), member, sessionId),
    };
    statuses.set(sessionId, status);
    return status;
  };

  const setOfflineSetsUser = (userId: string | null) => {
    if (userId === member) return;
    member = userId;
    notify();
    syncNow();
  };

  const startOfflineSets = (client: QueryClient) => {
    queryClient = client;
    const stopNetwork = network.subscribe(({ connected }) => {
      // A state that isn't known yet counts as online: a request will tell.
      if ((connected !== false) === online) return;
      online = !online;
      delivery.networkChanged();
      notify();
      syncNow();
    });
    const stopAppState = onForeground(() => {
      queue.stored();
      syncNow();
    });
    queue.stored();
    syncNow();
    return () => {
      stopNetwork();
      stopAppState();
      delivery.stop();
      queryClient = null;
    };
  };

  return {
    startOfflineSets,
    setOfflineSetsUser,
    setRejectedNotifier: (notifier: typeof tellRejected) => {
      tellRejected = notifier;
    },
    saveSet,
    editSet,
    removeSet,
    saveProgress,
    syncNow,
    flushOfflineSets,
    waitingFor,
    isOnline: () => online,
    dismissRejected,
    eraseOfflineSets,
    statusOf,
    subscribe: (listener: () => void) => {
      queue.stored();
      return listeners.subscribe(listener);
    },
  };
};
