/*
 * What a member has typed as a number. Forms read it differently, since "1,000" is a thousand calories but one kilogram:
 * the table in the test shows how. A new form takes `readDecimal`.
 */

const INDIAN_DIGIT = /[०-९০-৯੦-੯૦-૯୦-୯௦-௯౦-౯೦-೯൦-൯]/g;
/** Each script has 128 places, and its digits at the same ones. */
const PLACES_OF_A_SCRIPT = 0x80;
const PLACE_OF_ZERO = 0x66;

/** Keyboards of Indian languages have digits of their own. */
export const withLatinDigits = (text: string) =>
  text.replace(INDIAN_DIGIT, (digit) => String((digit.charCodeAt(0) % PLACES_OF_A_SCRIPT) - PLACE_OF_ZERO));

/** The number that a text begins with, written with a point or a comma; null without one. */
export const readDecimal = (text: string): number | null => {
  const value = Number.parseFloat(text.replace(',', '.'));
  return Number.isFinite(value) ? value : null;
};

/** "1,000" and, as India groups, "1,25,000". In "1,25" the comma stands for a point. */
const GROUPED = /^\s*[1-9]\d{0,2}(?:,\d{2,3})*,\d{3}(?!\d)/;

const ungrouped = (text: string) => text.replace(GROUPED, (number) => number.replaceAll(',', ''));

/** The whole number that a text begins with, also with commas between its thousands; 0 without one. */
export const readWhole = (text: string): number => {
  const value = Number.parseInt(ungrouped(text), 10);
  return Number.isFinite(value) ? value : 0;
};

/** Undefined for an empty text and for one that is no number, such as "7 h". */
export const readNumber = (text: string): number | undefined => {
  const value = text.trim() === '' ? Number.NaN : Number(text.replace(',', '.'));
  return Number.isFinite(value) ? value : undefined;
};

/** For what goes into the thousands, with commas between them or one in place of the point. Nothing is 0, no number NaN. */
export const readGrouped = (text: string): number => Number(ungrouped(text).replace(',', '.'));
