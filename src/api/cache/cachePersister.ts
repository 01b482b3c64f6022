import type { PersistedClient, Persister } from '@tanstack/react-query-persist-client';
import { createSerialQueue } from '../../lib/createSerialQueue';
import { DAY_MS } from '../../lib/dates/calendarDates';
import { groupBy } from '../../lib/groupBy';
import { runAfterDelay } from '../../lib/runAfterDelay';
import type { KeyValueStore } from '../../platform/keyValueStore';
import type { SavedQuery } from './savedFamilies';
import { createSharedCopy } from './sharedCopy';

const WRITE_INTERVAL_MS = 1000;

const LONGEST_KEPT_MS = 30 * DAY_MS;

/**
 * The copy of whoever opens the app every day is never too old, and each workout would stay in it for ever: read at every start,
 * written with every set. However long there is no network, the latest answers stay, such as the plan.
 */
const withoutOld = (family: SavedQuery[]) => {
  const latest = Math.max(...family.map(({ state }) => state.dataUpdatedAt));
  // The phone's clock may have been ahead for a while.
  const oldest = Math.min(latest, Date.now()) - LONGEST_KEPT_MS;
  return family.filter(({ state }) => state.dataUpdatedAt > oldest);
};

const familyOf = ({ queryKey }: SavedQuery) => String(queryKey[0]);

/**
 * Keeps the query cache in a store of short values. Each family of queries is saved by itself and only
 * when it has changed: logging a glass of water doesn't write the exercise catalogue again. `longFamilies` are left out
 * of a start, and read when `restoreRest` asks for them. Only they outlast `maxAge`: the server is asked what has changed in
 * them, which is little even after weeks.
 */
export const createCachePersister = (
  store: KeyValueStore,
  key: string,
  longFamilies: readonly string[] = [],
  maxAge = Number.POSITIVE_INFINITY,
) => {
  const copy = createSharedCopy(store, key);
  const enqueue = createSerialQueue();
  let scheduled = false;
  /** The families that are saved and not in memory yet. */
  let unread: readonly string[] = [];
  let reading: Promise<void> | undefined;
  /** What to write next, and what was unread when it was taken. */
  let waiting: { client: PersistedClient; unread: readonly string[] } | undefined;

  const writeWaiting = async () => {
    if (!waiting) return;
    const { client, unread } = waiting;
    waiting = undefined;
    const read = client.clientState.queries.filter((query) => !unread.includes(familyOf(query)));
    await copy.write(client, groupBy(read, familyOf), unread);
  };

  const restore = async (): Promise<PersistedClient | undefined> => {
    const found = await copy.readAllBut(longFamilies);
    if (!found) return undefined;
    const { timestamp, buster, families } = found.index;
    unread = longFamilies.filter((family) => families[family]);
    const isOld = Date.now() - timestamp > maxAge;
    const queries = isOld ? [] : [...found.families.values()].flatMap(withoutOld);
    return { timestamp, buster, clientState: { mutations: [], queries } };
  };

  const persister: Persister = {
    persistClient: (client) => {
      waiting = { client, unread };
      if (scheduled) return;
      scheduled = true;
      runAfterDelay(() => {
        scheduled = false;
        // A full disk only means that the next start has less to show.
        enqueue(writeWaiting).catch(() => undefined);
      }, WRITE_INTERVAL_MS);
    },
    restoreClient: () => enqueue(restore).catch(() => undefined),
    removeClient: () => {
      waiting = undefined;
      unread = [];
      return enqueue(copy.remove);
    },
  };

  return {
    ...persister,
    /** Hands over what the start has left out, once. Whoever asks again meanwhile waits for the same. */
    restoreRest: async (restore: (query: SavedQuery) => void) => {
      if (unread.length === 0) return;
      reading ??= copy
        .readRest(unread)
        .catch(() => [])
        .then((queries) => {
          reading = undefined;
          // The member may have signed out meanwhile.
          if (unread.length === 0) return;
          unread = [];
          for (const query of queries) restore(query);
        });
      await reading;
    },
  };
};
