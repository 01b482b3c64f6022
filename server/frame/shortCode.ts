import { randomInt } from 'node:crypto';

/** Without those that are taken for each other when somebody reads them out. */
const LETTERS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

/** For what people type or tell on the phone. */
export const newShortCode = (length: number) =>
  Array.from({ length }, () => LETTERS[randomInt(LETTERS.length)]).join('');
