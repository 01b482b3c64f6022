import type { PersistedClient, Persister } from '@tanstack/react-query-persist-client';
import { createTurns } from '../../lib/createTurns';
import { doSoon } from '../../lib/doSoon';
import type { KeyValueStore } from '../../platform/keyValueStore';
import { partsOfList, split } from './pieces';

export type SavedQuery = PersistedClient['clientState']['queries'][number];

/** The names of the pieces that hold the answers of one family. */
type SavedFamily = {
  /** Joined, they are the JSON of its queries. */
  text: string[];
  /** For each query with a long list the pieces of that, which its text lacks. Each can be read by itself. */
  lists: Record<string, string[]>;
};

/** The entry under the persister's own key. Written last: only the pieces it names make up the copy. */
type Index = {
  timestamp: number;
  buster: string;
  /** When the first copy since the last removal was written. */
  begunAt?: number;
  families: Record<string, SavedFamily>;
};

/** Items. A shorter list is written with its query. */
const LONG_LIST = 50;
/** Characters. Shorter pieces of a list join as many new items before them, or each workout would stay a piece for ever. */
const SHORT_PIECE = 30_000;
const WRITE_INTERVAL_MS = 1000;

const familyOf = ({ queryKey }: SavedQuery) => String(queryKey[0]);

const byFamily = (queries: SavedQuery[]): Map<string, SavedQuery[]> => {
  const families = new Map<string, SavedQuery[]>();
  for (const query of queries) {
    const name = familyOf(query);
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

const piecesOf = ({ text, lists }: SavedFamily) => [...text, ...Object.values(lists).flat()];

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
 * when it has changed: logging a glass of water doesn't write the exercise catalogue again. `longFamilies` are left out
 * of a start, and read when `restoreRest` asks for them.
 */
export const createCachePersister = (
  store: KeyValueStore,
  key: string,
  longFamilies: readonly string[] = [],
) => {
  let scheduled = false;
  let pieceCount = 0;
  let saved: { index: Index; families: Map<string, SavedQuery[]> } | undefined;
  /** The families that are saved and not in memory yet. */
  let unread: readonly string[] = [];
  let reading: Promise<void> | undefined;
  /** What to write next, and what was unread when it was taken. */
  let waiting: { client: PersistedClient; unread: readonly string[] } | undefined;
  /** What is written of long lists, by the first item of each piece: a new workout doesn't write the years before again. */
  const partsFrom = new WeakMap<object, { items: unknown[]; name: string; isShort: boolean }>();
  const notePart = (items: unknown[], name: string, { length }: string) => {
    const isShort = length < SHORT_PIECE;
    if (typeof items[0] === 'object' && items[0]) partsFrom.set(items[0], { items, name, isShort });
  };

  const inTurn = createTurns();

  const pieces = async () => (await store.keys()).filter((name) => name.startsWith(`${key}.`));

  const readIndex = async (): Promise<Index | null> => {
    const text = await store.get(key);
    try {
      const index = JSON.parse(text ?? 'null');
      // An earlier version kept long lists with the rest.
      for (const [family, names] of Object.entries(index?.families ?? {})) {
        if (Array.isArray(names)) index.families[family] = { text: names, lists: {} };
      }
      return index;
    } catch {
      return null;
    }
  };

  /** Nothing if a piece is missing. */
  const readFamily = async (
    { text, lists }: SavedFamily,
    readPiece: (name: string) => Promise<string | null | undefined>,
  ): Promise<SavedQuery[] | undefined> => {
    const texts: string[] = [];
    for (const name of text) texts.push((await readPiece(name)) ?? '');
    if (texts.includes('')) return undefined;
    const queries: SavedQuery[] = JSON.parse(texts.join(''));
    for (const { queryHash, state } of queries) {
      const names = lists[queryHash];
      if (!names) continue;
      const list: unknown[] = [];
      for (const name of names) {
        const piece = await readPiece(name);
        if (!piece) return undefined;
        const items: unknown[] = JSON.parse(piece);
        notePart(items, name, piece);
        for (const item of items) list.push(item);
      }
      state.data = list;
    }
    return queries;
  };

  /**
   * A browser can have several pages of the app open, or one that is just closing while the next one starts. Each may
   * replace the copy that another one is reading: then there is a newer one to read.
   */
  const read = async (mayLookAgain = true): Promise<PersistedClient | undefined> => {
    const index = await readIndex();
    if (!index) return undefined;
    const wanted = Object.entries(index.families).filter(([family]) => !longFamilies.includes(family));
    // All at once: the first picture waits for it, and every turn is a way to the disk and back.
    const names = wanted.flatMap(([, family]) => piecesOf(family));
    const texts = new Map(
      await Promise.all(names.map(async (name) => [name, await store.get(name)] as const)),
    );
    const families = new Map<string, SavedQuery[]>();
    for (const [family, parts] of wanted) {
      const queries = await readFamily(parts, async (name) => texts.get(name));
      if (queries) families.set(family, queries);
      else if (mayLookAgain) return read(false);
    }
    saved = { index, families };
    unread = longFamilies.filter((family) => index.families[family]);
    const { timestamp, buster } = index;
    return { timestamp, buster, clientState: { mutations: [], queries: [...families.values()].flat() } };
  };

  const readRest = async (mayLookAgain = true): Promise<SavedQuery[]> => {
    const index = await readIndex();
    // Another member may have signed in on another page.
    if (!index || index.begunAt !== saved?.index.begunAt) return [];
    const found: SavedQuery[] = [];
    for (const family of unread) {
      const parts = index.families[family];
      const queries = parts && (await readFamily(parts, store.get));
      if (queries) found.push(...queries);
      else if (parts && mayLookAgain) return readRest(false);
    }
    return found;
  };

  const write = async ({ client, unread }: NonNullable<typeof waiting>) => {
    const { timestamp, buster, clientState } = client;
    const stored = await readIndex();
    // The member has signed out on another page: what this one still holds must not come back for the next member.
    if (saved && (!stored || stored.begunAt !== saved.index.begunAt)) return;
    const families = byFamily(clientState.queries.filter((query) => !unread.includes(familyOf(query))));
    const begunAt = stored ? stored.begunAt : timestamp;
    const index: Index = { timestamp, buster, begunAt, families: {} };
    const written: string[] = [];
    let there = await pieces();
    const isWhole = (names: string[]) => names.every((name) => there.includes(name));

    const writePiece = async (piece: string) => {
      // Always a new name, so that the copy that still counts is never touched.
      pieceCount += 1;
      const name = `${key}.${timestamp}.${pieceCount}`;
      written.push(name);
      await store.set(name, piece);
      return name;
    };
    const writeList = async (list: unknown[]) => {
      const names: string[] = [];
      let fresh: unknown[] = [];
      const writeFresh = async () => {
        for (const { items, text } of partsOfList(fresh)) {
          const name = await writePiece(text);
          notePart(items, name, text);
          names.push(name);
        }
        fresh = [];
      };
      for (let place = 0; place < list.length; ) {
        const part = partsFrom.get(list[place] as object);
        const stays = part?.items.every((item, index) => item === list[place + index]);
        const joins = part?.isShort && part.items.length <= fresh.length;
        if (part && stays && !joins && isWhole([part.name])) {
          await writeFresh();
          names.push(part.name);
          place += part.items.length;
        } else {
          fresh.push(list[place]);
          place += 1;
        }
      }
      await writeFresh();
      return names;
    };
    const writeFamily = async (queries: SavedQuery[]): Promise<SavedFamily> => {
      const family: SavedFamily = { text: [], lists: {} };
      let rest = '';
      for (const [place, query] of queries.entries()) {
        const { state, ...others } = asAnswered(query);
        const { data } = state;
        const isLong = Array.isArray(data) && data.length > LONG_LIST;
        if (isLong) family.lists[query.queryHash] = await writeList(data);
        const text = JSON.stringify({ ...others, state: isLong ? { ...state, data: [] } : state });
        const texts = split(`${rest}${place ? ',' : '['}${text}`);
        rest = texts.pop() ?? '';
        for (const piece of texts) family.text.push(await writePiece(piece));
      }
      family.text.push(await writePiece(`${rest}]`));
      return family;
    };
    try {
      for (const [family, queries] of families) {
        const present = saved?.index.families[family];
        const isSaved = present && unchanged(queries, saved?.families.get(family));
        index.families[family] = isSaved ? present : await writeFamily(queries);
      }
      there = await pieces();
      // Another page has written since, and removed what only this one still names.
      for (const [family, queries] of families) {
        const present = index.families[family];
        if (!present || !isWhole(piecesOf(present))) index.families[family] = await writeFamily(queries);
      }
      // Another page may have replaced them, too.
      const kept = unread.length ? (await readIndex())?.families : undefined;
      for (const family of unread) if (kept?.[family]) index.families[family] = kept[family];
      await store.set(key, JSON.stringify(index));
      saved = { index, families };
      const counting = new Set(Object.values(index.families).flatMap(piecesOf));
      const stale = there.filter((name) => !counting.has(name));
      if (stale.length) await store.remove(...stale);
    } catch (failure) {
      const counting = new Set(Object.values(saved?.index.families ?? {}).flatMap(piecesOf));
      await store.remove(...written.filter((name) => !counting.has(name)));
      throw failure;
    }
  };

  const writeWaiting = async () => {
    const next = waiting;
    waiting = undefined;
    if (next) await write(next);
  };

  const persister: Persister = {
    persistClient: (client) => {
      waiting = { client, unread };
      if (scheduled) return;
      scheduled = true;
      doSoon(() => {
        scheduled = false;
        // A full disk only means that the next start has less to show.
        inTurn(writeWaiting).catch(() => undefined);
      }, WRITE_INTERVAL_MS);
    },
    restoreClient: () => inTurn(() => read().catch(() => read(false))).catch(() => undefined),
    removeClient: () => {
      waiting = undefined;
      unread = [];
      return inTurn(async () => {
        saved = undefined;
        await store.remove(key, ...(await pieces()));
      });
    },
  };

  return {
    ...persister,
    /** Hands over what the start has left out, once. Whoever asks again meanwhile waits for the same. */
    restoreRest: async (restore: (query: SavedQuery) => void) => {
      if (unread.length === 0) return;
      reading ??= readRest()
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
