import type { PersistedClient, Persister } from '@tanstack/react-query-persist-client';
import { createTurns } from '../../lib/createTurns';
import { type AppPhase, appState } from '../../platform/appState';
import type { KeyValueStore } from '../../platform/keyValueStore';

type SavedQuery = PersistedClient['clientState']['queries'][number];

/** The entry under the persister's own key. Written last: only the pieces it names make up the copy. */
type Index = {
  timestamp: number;
  buster: string;
  /** When the first copy since the last removal was written. */
  begunAt?: number;
  families: Record<string, string[]>;
};

/** Three bytes a character at most, so well below the 2 MB that an Android phone can read back. */
const PIECE_LENGTH = 300_000;
/** Items of a list. */
const BIT_LENGTH = 50;
const WRITE_INTERVAL_MS = 1000;

const split = (text: string): string[] => {
  const pieces: string[] = [];
  for (let start = 0; start < text.length; ) {
    let end = start + PIECE_LENGTH;
    // Half of a surrogate pair can't be stored.
    if (/[\uD800-\uDBFF]/.test(text.charAt(end - 1))) end -= 1;
    pieces.push(text.slice(start, end));
    start = end;
  }
  return pieces;
};

const byFamily = (queries: SavedQuery[]): Map<string, SavedQuery[]> => {
  const families = new Map<string, SavedQuery[]>();
  for (const query of queries) {
    const name = String(query.queryKey[0]);
    const family = families.get(name);
    if (family) family.push(query);
    else families.set(name, [query]);
  }
  return families;
};

/**
 * Every refresh fails without a network, which makes the last answer no worse. Saved as a failure it would
 * keep a start from showing it, and left out it would be gone at the second start in the same cellar.
 * However young, the copy is asked for anew: the app may have died before its last change was written.
 */
const asAnswered = (query: SavedQuery): SavedQuery => ({
  ...query,
  state: { ...query.state, status: 'success', error: null, isInvalidated: true },
});

/** A long list bit by bit: all at once it would keep a cheap phone from the next touch for a third of a second. */
const textsOf = function* (queries: SavedQuery[]) {
  for (const [place, query] of queries.entries()) {
    yield place ? ',' : '[';
    const { state, ...rest } = asAnswered(query);
    const { data, ...others } = state;
    if (!Array.isArray(data)) {
      yield JSON.stringify({ state, ...rest });
      continue;
    }
    yield '{"state":{"data":[';
    for (let start = 0; start < data.length; start += BIT_LENGTH) {
      const bit = JSON.stringify(data.slice(start, start + BIT_LENGTH));
      yield `${start ? ',' : ''}${bit.slice(1, -1)}`;
    }
    yield `],${JSON.stringify(others).slice(1)},${JSON.stringify(rest).slice(1)}`;
  }
  yield ']';
};

const unchanged = (current: SavedQuery[], saved: SavedQuery[] | undefined): boolean =>
  current.length === saved?.length &&
  current.every(({ queryHash, state }, position) => {
    const before = saved[position];
    return (
      queryHash === before?.queryHash &&
      state.data === before.state.data &&
      state.dataUpdatedAt === before.state.dataUpdatedAt &&
      state.isInvalidated === before.state.isInvalidated
    );
  });

/**
 * Keeps the query cache in a store of short values. Each family of queries is saved by itself and only
 * when it has changed: logging a glass of water doesn't write the exercise catalogue again.
 */
export const createCachePersister = (store: KeyValueStore, key: string): Persister => {
  const inTurn = createTurns();
  let scheduled = false;
  let pieceCount = 0;
  let waiting: PersistedClient | undefined;
  let saved: { index: Index; families: Map<string, SavedQuery[]> } | undefined;

  const pieces = async () => (await store.keys()).filter((name) => name.startsWith(`${key}.`));

  const readIndex = async (): Promise<Index | null> => {
    const text = await store.get(key);
    try {
      return JSON.parse(text ?? 'null');
    } catch {
      return null;
    }
  };

  /**
   * A browser can have several pages of the app open, or one that is just closing while the next one starts. Each may
   * replace the copy that another one is reading: then there is a newer one to read.
   */
  const read = async (mayLookAgain = true): Promise<PersistedClient | undefined> => {
    const index = await readIndex();
    if (!index) return undefined;
    // All at once: the first picture waits for it, and every turn is a way to the disk and back.
    const found = await Promise.all(
      Object.entries(index.families).map(
        async ([family, names]) => [family, await Promise.all(names.map((name) => store.get(name)))] as const,
      ),
    );
    const whole = found.filter(([, texts]) => !texts.includes(null));
    if (whole.length < found.length && mayLookAgain) return read(false);
    const families = new Map<string, SavedQuery[]>(
      whole.map(([family, texts]) => [family, JSON.parse(texts.join(''))]),
    );
    saved = { index, families };
    const { timestamp, buster } = index;
    return { timestamp, buster, clientState: { mutations: [], queries: [...families.values()].flat() } };
  };

  const write = async ({ timestamp, buster, clientState }: PersistedClient) => {
    const stored = await readIndex();
    // The member has signed out on another page: what this one still holds must not come back for the next member.
    if (saved && (!stored || stored.begunAt !== saved.index.begunAt)) return;
    const families = byFamily(clientState.queries);
    const begunAt = stored ? stored.begunAt : timestamp;
    const index: Index = { timestamp, buster, begunAt, families: {} };
    const written: string[] = [];
    const writePiece = async (piece: string) => {
      // Always a new name, so that the copy that still counts is never touched.
      pieceCount += 1;
      const name = `${key}.${timestamp}.${pieceCount}`;
      written.push(name);
      await store.set(name, piece);
      return name;
    };
    const writeFamily = async (queries: SavedQuery[]) => {
      const names: string[] = [];
      let rest = '';
      for (const text of textsOf(queries)) {
        const pieces = split(rest + text);
        rest = pieces.pop() ?? '';
        for (const piece of pieces) names.push(await writePiece(piece));
      }
      return [...names, await writePiece(rest)];
    };
    try {
      for (const [family, queries] of families) {
        const present = saved?.index.families[family];
        const isSaved = present && unchanged(queries, saved?.families.get(family));
        index.families[family] = isSaved ? present : await writeFamily(queries);
      }
      const there = await pieces();
      // Another page has written since, and removed what only this one still names.
      for (const [family, queries] of families) {
        const isWhole = index.families[family]?.every((name) => there.includes(name));
        if (!isWhole) index.families[family] = await writeFamily(queries);
      }
      await store.set(key, JSON.stringify(index));
      saved = { index, families };
      const counting = new Set(Object.values(index.families).flat());
      const stale = there.filter((name) => !counting.has(name));
      if (stale.length) await store.remove(...stale);
    } catch (failure) {
      const counting = new Set(Object.values(saved?.index.families ?? {}).flat());
      await store.remove(...written.filter((name) => !counting.has(name)));
      throw failure;
    }
  };

  const writeWaiting = async () => {
    const client = waiting;
    waiting = undefined;
    if (client) await write(client);
  };

  return {
    persistClient: (client) => {
      waiting = client;
      if (scheduled) return;
      scheduled = true;
      const save = () => {
        scheduled = false;
        clearTimeout(timer);
        stopWatching();
        // A full disk only means that the next start has less to show.
        inTurn(writeWaiting).catch(() => undefined);
      };
      const timer = setTimeout(save, WRITE_INTERVAL_MS);
      // In the background a phone's timers stand still, and the app may never come back.
      const saveIn = (phase: AppPhase) => {
        if (phase === 'background') save();
      };
      const stopWatching = appState.subscribe(saveIn);
      saveIn(appState.current());
    },
    restoreClient: () => inTurn(() => read().catch(() => read(false))).catch(() => undefined),
    removeClient: () => {
      waiting = undefined;
      return inTurn(async () => {
        saved = undefined;
        await store.remove(key, ...(await pieces()));
      });
    },
  };
};
