/** Null for a text of blanks and for anything that is no text. */
export const trimmedOrNull = (value: unknown): string | null =>
  (typeof value === 'string' && value.trim()) || null;
