import { newId } from '../../lib/newId';
import type { KeyValueStore } from '../../platform/keyValueStore';

/** Three bytes a character at most, so well below the 2 MB that an Android phone can read back. */
export const PIECE_LENGTH = 300_000;

export type ReadPiece = (name: string) => Promise<string | null | undefined>;
/** Gives the name under which the text can be read again. */
export type WritePiece = (text: string) => Promise<string>;

/** Their texts, joined, are the whole one. */
export const split = (text: string): string[] => {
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

/** Texts that lie beside the entry `key`. */
export const createPieces = (store: KeyValueStore, key: string) => {
  let own: string | undefined;
  /** Two pages that write in the same moment must not take each other's names. */
  const ownStart = () => {
    own ??= `${key}.${newId()}.`;
    return own;
  };
  let count = 0;
  const namesFrom = async (start: string) => (await store.keys()).filter((name) => name.startsWith(start));
  return {
    names: () => namesFrom(`${key}.`),
    ownNames: () => namesFrom(ownStart()),
    read: store.get,
    /** Always under a new name, so that a copy that still counts is never touched. */
    write: async (text: string) => {
      count += 1;
      const name = `${ownStart()}${count}`;
      await store.set(name, text);
      return name;
    },
  };
};
