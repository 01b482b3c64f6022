const NO_BREAK = '\u00a0';
/** With the blanks around it, the longest fact that finds room for itself in a narrow column of large letters. */
const LONGEST = 14;

const joined = (words: string) => words.replaceAll(' ', NO_BREAK);

/**
 * Lets a list of facts such as "38 min · 3.2 km · 137 bpm avg" go on in the next line after a dot, not in the
 * middle of a fact, and leaves no "am" or "pm" without its time, and no "12 kg" without its "× 8".
 */
export const keepFactsWhole = (text: string) => {
  const parts = text.split('·');
  const whole =
    parts.length === 1
      ? text
      : parts.map((part) => (part.length > LONGEST ? part : part.replace(/\S.*\S/, joined))).join('·');
  return whole.replaceAll(' ·', `${NO_BREAK}·`).replace(/\d [ap]m\b|\d( kg| lb)? × \d/gi, joined);
};
