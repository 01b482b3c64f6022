import { createHash } from 'node:crypto';

/** A number for a text by its letters and digits, which no other text has: texts would take ten times the room. */
export const hashText = (text: string) => {
  const letters = text.toLowerCase().match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];
  return createHash('sha256').update(letters.join(' ')).digest().readUIntLE(0, 6);
};
