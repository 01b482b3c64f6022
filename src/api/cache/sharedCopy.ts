import type { KeyValueStore } from '../../platform/keyValueStore';
import { createPieces, type ReadPiece } from './pieces';
import { createSavedFamilies, piecesOf, type SavedFamily, type SavedQuery } from './savedFamilies';

type Families = Map<string, SavedQuery[]>;

/** The entry under the copy's own key. Written last: only the pieces it names make up the copy. */
type Index = {
  timestamp: number;
  buster: string;
  /** When the first copy since the last removal was written. */
  begunAt?: number;
  families: Record<string, SavedFamily>;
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
 * What is saved of all answers, for every page of the app: a browser can have several open, or one that is just closing
 * while the next one starts. Each may replace the copy that another one is reading, or remove it with a sign-out.
 */
export const createSharedCopy = (store: KeyValueStore, key: string) => {
  const pieces = createPieces(store, key);
  const { read: readFamily, write: writeFamily } = createSavedFamilies();
  /** The copy as this page last knew it. */
  let known: { index: Index; families: Families } | undefined;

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

  /** Whether nobody has signed out on another page since. */
  const isKnown = (index: Index | null) => index !== null && index.begunAt === known?.index.begunAt;

  /** All at once: the first picture waits for it, and every turn is a way to the disk and back. */
  const readAhead = async (names: string[]): Promise<ReadPiece> => {
    const texts = new Map(
      await Promise.all(names.map(async (name) => [name, await pieces.read(name)] as const)),
    );
    return async (name) => texts.get(name);
  };

  const read = async (isStart: boolean, isWanted: (family: string) => boolean, mayLookAgain = true) => {
    const index = await readIndex();
    if (!index || !(isStart || isKnown(index))) return undefined;
    const wanted = Object.entries(index.families).filter(([family]) => isWanted(family));
    const readPiece = isStart ? await readAhead(wanted.flatMap(([, parts]) => piecesOf(parts))) : pieces.read;
    const families: Families = new Map();
    for (const [family, parts] of wanted) {
      const queries = await readFamily(parts, readPiece);
      if (queries) families.set(family, queries);
      // Another page has replaced the copy, so there is a newer one to read.
      else if (mayLookAgain) return read(isStart, isWanted, false);
    }
    return { index, families };
  };

  const removeStale = async (names: string[]) => {
    const counting = new Set(Object.values(known?.index.families ?? {}).flatMap(piecesOf));
    const stale = names.filter((name) => !counting.has(name));
    if (stale.length) await store.remove(...stale);
  };

  return {
    /** What a start needs: `later` names the families that can wait. */
    readAllBut: async (later: readonly string[]) => {
      const isWanted = (family: string) => !later.includes(family);
      const found = await read(true, isWanted).catch(() => read(true, isWanted, false));
      known = found ?? known;
      return found;
    },

    /** One piece after the other, so that the app goes on meanwhile. */
    readRest: async (later: readonly string[]) => {
      const found = await read(false, (family) => later.includes(family));
      return [...(found?.families.values() ?? [])].flat();
    },

    /** Replaces the copy, of which the `unread` families stay as they are. What hasn't changed isn't written again. */
    write: async (
      { timestamp, buster }: Pick<Index, 'timestamp' | 'buster'>,
      families: Families,
      unread: readonly string[],
    ) => {
      const stored = await readIndex();
      // What this page still holds must not come back for the next member.
      if (known && !isKnown(stored)) return;
      const index: Index = {
        timestamp,
        buster,
        begunAt: stored ? stored.begunAt : timestamp,
        families: {},
      };
      let there = new Set(await pieces.names());
      const isThere = (name: string) => there.has(name);
      const writeAnew = (queries: SavedQuery[]) => writeFamily(queries, pieces.write, isThere);
      try {
        for (const [family, queries] of families) {
          const before = known?.index.families[family];
          const isSaved = before && unchanged(queries, known?.families.get(family));
          index.families[family] = isSaved ? before : await writeAnew(queries);
        }
        there = new Set(await pieces.names());
        // Another page has written since, and removed what only this one still names.
        for (const [family, queries] of families) {
          const parts = index.families[family];
          if (!parts || !piecesOf(parts).every(isThere)) index.families[family] = await writeAnew(queries);
        }
        // Another page may have replaced them, too.
        const kept = unread.length ? (await readIndex())?.families : undefined;
        for (const family of unread) if (kept?.[family]) index.families[family] = kept[family];
        await store.set(key, JSON.stringify(index));
        known = { index, families };
        await removeStale([...there]);
      } catch (failure) {
        await removeStale(await pieces.ownNames());
        throw failure;
      }
    },

    remove: async () => {
      known = undefined;
      await store.remove(key, ...(await pieces.names()));
    },
  };
};
