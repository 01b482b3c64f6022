import type { SetLog } from '../../../api/training/workoutSessions';
import { createRetrySchedule } from '../../../lib/retrySchedule';
import { clock } from '../../../platform/clock';
import { type DrainOptions, type DrainResult, drainQueue, sendAtOnce } from './drainQueue';
import { memberRequests } from './memberRequests';
import {
  allWaiting,
  hasQueuedWork,
  itemsFor,
  type OfflineSetQueue,
  onFirstWay,
  type QueuedBy,
} from './offlineSetQueue';
import type { QueueStore } from './queueStore';

type DeliveryOptions = Pick<DrainOptions, 'api' | 'onSetSaved' | 'onUpdateSaved'> & {
  queue: QueueStore;
  /** Who is signed in. */
  member(): string | null;
  isOnline(): boolean;
  /** Told what each run has done. */
  onResult(result: DrainResult): void;
  /** Told when a run begins and when it is over. */
  onChange(): void;
};

/** Takes the queue to the server, one run at a time. Where no answer comes, it tries again after a while. */
export const createDelivery = ({
  queue,
  api,
  member,
  isOnline,
  onResult,
  onChange,
  ...news
}: DeliveryOptions) => {
  let running: Promise<DrainResult | null> | null = null;
  const retries = createRetrySchedule(() => syncNow());

  const hasWork = () => {
    const userId = member();
    return userId !== null && itemsFor(queue.read(), userId).length > 0;
  };

  const optionsFor = (userId: string): DrainOptions => ({
    ...news,
    userId,
    read: queue.read,
    write: queue.replace,
    stored: queue.stored,
    api: memberRequests(api, () => member() === userId),
    now: () => clock.now().getTime(),
  });

  const conclude = (result: DrainResult) => {
    if (result.stopped) queue.replace(allWaiting(queue.read()));
    else retries.reset();
    if (result.stopped === 'retry') retries.plan();
    onResult(result);
  };

  /** What was queued after the run's last look is taken up by the next. */
  const start = (work: () => Promise<DrainResult>): Promise<DrainResult | null> => {
    const run = async () => {
      let result: DrainResult | null = null;
      try {
        result = await work();
        conclude(result);
      } catch {
        retries.plan();
      }
      running = null;
      onChange();
      if (result && !result.stopped && hasWork()) syncNow();
      return result;
    };
    retries.cancel();
    running = run();
    onChange();
    return running;
  };

  const syncNow = (): Promise<DrainResult | null> => {
    if (running) return running;
    const userId = member();
    if (userId === null || !isOnline() || (queue.isOpen() && !hasWork())) return Promise.resolve(null);
    return start(async () => {
      await queue.stored();
      return drainQueue(optionsFor(userId));
    });
  };

  /**
   * Queues a change. The only one of its session is sent at once, as the one run; others wait for their turn.
   * Fails if the server refuses the change.
   */
  const deliver = async (
    { userId, sessionId }: QueuedBy,
    changed: OfflineSetQueue,
  ): Promise<{ queued: boolean; row?: SetLog }> => {
    const leavesAtOnce = isOnline() && !hasQueuedWork(queue.read(), userId, sessionId);
    queue.replace(leavesAtOnce ? onFirstWay(changed, sessionId) : changed);
    if (!queue.isOpen()) await queue.stored();
    const [item, ...others] = itemsFor(queue.read(), userId, sessionId);
    if (!item || others.length || running || !isOnline() || member() !== userId) {
      syncNow();
      return { queued: true };
    }
    const sending = sendAtOnce(optionsFor(userId), item);
    start(async () => {
      const { stopped } = await sending.catch(() => ({ stopped: null }));
      // A position is already in the cached session, and nothing else depends on it.
      const sessions = item.kind === 'progress' ? [] : [sessionId];
      return { sent: stopped ? 0 : 1, rejected: [], stopped, sessions };
    });
    const { stopped, row } = await sending;
    return { queued: stopped !== null, row };
  };

  return {
    deliver,
    syncNow,
    isRunning: () => running !== null,
    /** Resolves once no run is left. */
    finished: async () => {
      while (running) await running;
    },
    networkChanged: () => {
      if (isOnline()) retries.reset();
      else queue.replace(allWaiting(queue.read()));
    },
    stop: retries.cancel,
  };
};
