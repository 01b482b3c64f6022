import { PIECE_LENGTH, type ReadPiece, type WritePiece } from './pieces';

/** Items. A shorter list is written with its query. */
const LONG_LIST = 50;
/** Characters. Shorter pieces join as many new items before them, or each workout would stay a piece for ever. */
const SHORT_PIECE = 30_000;

export const isLongList = (data: unknown): data is unknown[] =>
  Array.isArray(data) && data.length > LONG_LIST;

/**
 * A list in parts that can each be read by themselves: all at once, a long one would keep a cheap phone from the next
 * touch for a third of a second. An item is never cut; the longest, a workout of a thousand sets with notes, still fits.
 */
const partsOf = function* (list: unknown[]) {
  let items: unknown[] = [];
  let texts: string[] = [];
  let length = 0;
  for (const item of list) {
    const text = JSON.stringify(item);
    if (length + text.length > PIECE_LENGTH && items.length) {
      yield { items, text: `[${texts.join()}]` };
      items = [];
      texts = [];
      length = 0;
    }
    items.push(item);
    texts.push(text);
    length += text.length;
  }
  if (items.length) yield { items, text: `[${texts.join()}]` };
};

/** Keeps lists that grow at their beginning: a new workout doesn't write the years before again. */
export const createLongLists = () => {
  /** What is saved, by the first item of each piece. */
  const saved = new WeakMap<object, { items: unknown[]; name: string; isShort: boolean }>();
  const note = (items: unknown[], name: string, { length }: string) => {
    const isShort = length < SHORT_PIECE;
    if (typeof items[0] === 'object' && items[0]) saved.set(items[0], { items, name, isShort });
  };

  return {
    /** Nothing if a piece is missing. */
    read: async (names: string[], readPiece: ReadPiece) => {
      const list: unknown[] = [];
      for (const name of names) {
        const text = await readPiece(name);
        if (!text) return undefined;
        const items: unknown[] = JSON.parse(text);
        note(items, name, text);
        for (const item of items) list.push(item);
      }
      return list;
    },

    /** Gives the names of all its pieces, also of those that are there already. */
    write: async (list: unknown[], writePiece: WritePiece, isThere: (name: string) => boolean) => {
      const names: string[] = [];
      let fresh: unknown[] = [];
      const writeFresh = async () => {
        for (const { items, text } of partsOf(fresh)) {
          const name = await writePiece(text);
          note(items, name, text);
          names.push(name);
        }
        fresh = [];
      };
      for (let place = 0; place < list.length; ) {
        const piece = saved.get(list[place] as object);
        const stays = piece?.items.every((item, index) => item === list[place + index]);
        const joins = piece?.isShort && piece.items.length <= fresh.length;
        if (piece && stays && !joins && isThere(piece.name)) {
          await writeFresh();
          names.push(piece.name);
          place += piece.items.length;
        } else {
          fresh.push(list[place]);
          place += 1;
        }
      }
      await writeFresh();
      return names;
    },
  };
};
