import {
  itemsFor,
  type OfflineQueueItem,
  type OfflineSetQueue,
  type RejectedSetNotice,
  rejectedFor,
} from './offlineSetQueue';

export type OfflineSetsStatus = {
  /** False until the queue of earlier visits has been read: a session can't be shown as it was left before. */
  loaded: boolean;
  /** False where the phone has no room for the queue: what waits is gone when the app closes. */
  kept: boolean;
  online: boolean;
  /** Whether changes are being sent. */
  syncing: boolean;
  /** Changes of sets that the member should know are only on this phone. */
  waiting: number;
  rejected: RejectedSetNotice[];
  items: OfflineQueueItem[];
  /** The items are on their first way to the server: they aren't marked and don't count as waiting. */
  quiet: boolean;
};

export const offlineSetsStatus = (
  queue: OfflineSetQueue,
  userId: string | null,
  sessionId: string | null,
): Pick<OfflineSetsStatus, 'waiting' | 'rejected' | 'items' | 'quiet'> => {
  if (userId === null) return { waiting: 0, rejected: [], items: [], quiet: true };
  const items = itemsFor(queue, userId, sessionId);
  const known = items.filter((item) => !queue.firstWay.includes(item.sessionId));
  return {
    waiting: known.filter(({ kind }) => kind !== 'progress').length,
    rejected: rejectedFor(queue, userId, sessionId),
    items,
    quiet: known.length === 0,
  };
};
