/*
 * What a member has typed as a number. Forms read it differently, since "1,000" is a thousand calories but one kilogram:
 * the table in the test shows how. A new form takes `readDecimal`.
 */

/** The number that a text begins with, written with a point or a comma; null without one. */
export const readDecimal = (text: string): number | null => {
  const value = Number.parseFloat(text.replace(',', '.'));
  return Number.isFinite(value) ? value : null;
};

/** The whole number that a text begins with; 0 without one. */
export const readWhole = (text: string): number => {
  const value = Number.parseInt(text, 10);
  return Number.isFinite(value) ? value : 0;
};

/** Undefined for an empty text and for one that is no number, such as "7 h". */
export const readNumber = (text: string): number | undefined => {
  const value = text.trim() === '' ? Number.NaN : Number(text.replace(',', '.'));
  return Number.isFinite(value) ? value : undefined;
};

const ungrouped = (text: string) => text.replace(/^(\s*[1-9]\d{0,2}),(?=\d{3}(?!\d))/, '$1');

/** For what goes into the thousands, with a comma between them or in place of the point. Nothing is 0, no number NaN. */
export const readGrouped = (text: string): number => Number(ungrouped(text).replace(',', '.'));

/** The same of a whole number; 0 where the text begins with none. */
export const readGroupedWhole = (text: string): number => readWhole(ungrouped(text));
