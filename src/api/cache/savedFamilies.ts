import type { PersistedClient } from '@tanstack/react-query-persist-client';
import { createLongLists, isLongList } from './longLists';
import { type ReadPiece, split, type WritePiece } from './pieces';

export type SavedQuery = PersistedClient['clientState']['queries'][number];

/** The names of the pieces that hold the answers of one family. */
export type SavedFamily = {
  /** Joined, they are the JSON of its queries. */
  text: string[];
  /** For each query with a long list the pieces of that, which its text lacks. Each can be read by itself. */
  lists: Record<string, string[]>;
};

export const piecesOf = ({ text, lists }: SavedFamily) => [...text, ...Object.values(lists).flat()];

/**
 * Every refresh fails without a network, which makes the last answer no worse. Saved as a failure it would
 * keep a start from showing it, and left out it would be gone at the second start in the same cellar.
 * However young, the copy is asked for anew: the app may have died before its last change was written.
 */
const asAnswered = (query: SavedQuery): SavedQuery => ({
  ...query,
  state: { ...query.state, status: 'success', error: null, isInvalidated: true },
});

/** Puts the answers of one family into pieces, and together again. */
export const createSavedFamilies = () => {
  const longLists = createLongLists();
  return {
    /** Nothing if a piece is missing. */
    read: async ({ text, lists }: SavedFamily, readPiece: ReadPiece): Promise<SavedQuery[] | undefined> => {
      const texts: string[] = [];
      for (const name of text) texts.push((await readPiece(name)) ?? '');
      if (texts.includes('')) return undefined;
      const queries: SavedQuery[] = JSON.parse(texts.join(''));
      for (const { queryHash, state } of queries) {
        const names = lists[queryHash];
        if (!names) continue;
        const list = await longLists.read(names, readPiece);
        if (!list) return undefined;
        state.data = list;
      }
      return queries;
    },

    write: async (queries: SavedQuery[], writePiece: WritePiece, isThere: (name: string) => boolean) => {
      const family: SavedFamily = { text: [], lists: {} };
      let rest = '';
      for (const [place, query] of queries.entries()) {
        const { state, ...others } = asAnswered(query);
        const { data } = state;
        const isLong = isLongList(data);
        if (isLong) family.lists[query.queryHash] = await longLists.write(data, writePiece, isThere);
        const text = JSON.stringify({ ...others, state: isLong ? { ...state, data: [] } : state });
        const texts = split(`${rest}${place ? ',' : '['}${text}`);
        rest = texts.pop() ?? '';
        for (const piece of texts) family.text.push(await writePiece(piece));
      }
      family.text.push(await writePiece(`${rest}]`));
      return family;
    },
  };
};
