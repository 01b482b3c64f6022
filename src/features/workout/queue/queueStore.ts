import { runAfterDelay } from '../../../lib/runAfterDelay';
import { clock } from '../../../platform/clock';
import type { KeyValueStore } from '../../../platform/keyValueStore';
import { EMPTY_QUEUE, type OfflineSetQueue, queueAgain } from './offlineSetQueue';
import { parseQueue } from './parseQueue';

const STORAGE_KEY = 'quvera.offlineSets.v1';
const MAX_FAILURES = 3;
const PAUSE_MS = 300;
/** The saved workout that shows a set that was sent is written within a second. */
const SOON_MS = 3000;

export type QueueStore = ReturnType<typeof createQueueStore>;

/**
 * The live queue and its copy on the device. The copy is never written before it has been read: it may hold
 * sets that exist nowhere else.
 */
export const createQueueStore = (device: Pick<KeyValueStore, 'get' | 'set'>, onChange: () => void) => {
  let live = EMPTY_QUEUE;
  /** What the device holds; null until it has been read. */
  let onDevice: OfflineSetQueue | null = null;
  /** In a row. */
  let failures = 0;
  let running: Promise<void> | null = null;

  /** False once the device has refused it. It is tried again with each change, and at the member's return to the app. */
  const isKept = () => failures < MAX_FAILURES;

  const replace = (next: OfflineSetQueue, when: 'now' | 'soon' = 'now') => {
    if (next === live) return;
    live = next;
    onChange();
    if (when === 'soon') runAfterDelay(stored, SOON_MS);
    else stored();
  };

  const step = async () => {
    if (onDevice) {
      const next = live;
      const { items, rejected } = next;
      await device.set(STORAGE_KEY, JSON.stringify({ items, rejected }));
      onDevice = next;
    } else {
      onDevice = parseQueue(await device.get(STORAGE_KEY), clock.now().getTime());
      live = queueAgain(onDevice, live);
      onChange();
    }
  };

  const run = async () => {
    // Changes made in the same turn go into one write.
    await null;
    while (onDevice !== live) {
      try {
        await step();
        const wasKept = isKept();
        failures = 0;
        if (!wasKept) onChange();
      } catch {
        failures += 1;
        if (failures === MAX_FAILURES) onChange();
        if (!isKept()) break;
        await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
      }
    }
    running = null;
  };

  /** Resolves when the device holds the live queue, or has failed three times in a row: work goes on then. */
  const stored = (): Promise<void> => {
    if (onDevice === live) return Promise.resolve();
    running ??= run();
    return running;
  };

  const isOpen = () => onDevice !== null;
  return { read: () => live, replace, stored, isOpen, isKept, isLoaded: () => isOpen() || !isKept() };
};
