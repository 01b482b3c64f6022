import { ENGLISH_MONTHS } from '../../src/lib/dates/englishNames';

/** A calendar date in the server's own sentences: "3 March 2026". */
export const englishDate = (date: string) =>
  `${Number(date.slice(8))} ${ENGLISH_MONTHS[Number(date.slice(5, 7)) - 1]} ${date.slice(0, 4)}`;
