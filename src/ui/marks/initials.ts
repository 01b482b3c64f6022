// By whole characters: an index would cut those beyond the basic plane in half.
const firstCharacter = (word = '') => [...word][0] ?? '';

/** The first character of a name and that of its last word. */
export const initials = (name = '') => {
  const words = name.split(/\s+/).filter(Boolean);
  if (words.length === 0) return '?';
  return (firstCharacter(words[0]) + firstCharacter(words.slice(1).at(-1))).toUpperCase();
};
