const NO_BREAK = '\u00a0';
/** With the blanks around it, the longest fact that finds room for itself in a narrow column of large letters. */
const LONGEST = 14;

/** "8:32 am", "72.5 kg", "12 kg × 8". The calories of a day are too long for some places, such as a ring. */
const NUMBERS = /\d( kg| lb)? × \d|\d ([ap]m|kg|lb|cm|in|km|mi|g|ml|bpm|ms|mmHg|h|min)\b/gi;

const joined = (words: string) => words.replaceAll(' ', NO_BREAK);

/**
 * Lets a list of facts such as "38 min · 3.2 km · 137 bpm avg" go on in the next line after a dot, not in the
 * middle of a fact, and leaves no unit without its number, and no "12 kg" without its "× 8".
 */
export const keepFactsWhole = (text: string) => {
  const parts = text.split('·');
  const whole =
    parts.length === 1
      ? text
      : parts.map((part) => (part.length > LONGEST ? part : part.replace(/\S.*\S/, joined))).join('·');
  return whole.replaceAll(' ·', `${NO_BREAK}·`).replace(NUMBERS, joined);
};
