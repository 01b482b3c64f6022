/** Three bytes a character at most, so well below the 2 MB that an Android phone can read back. */
const PIECE_LENGTH = 300_000;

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

/**
 * A list in parts that can each be read by themselves: all at once, a long one would keep a cheap phone from the next
 * touch for a third of a second. An item is never cut; the longest, a workout of a thousand sets with notes, still fits.
 */
export const partsOfList = function* (list: unknown[]) {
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
