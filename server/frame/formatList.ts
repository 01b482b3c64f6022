/** As English lists things: "a, b and c". */
export const formatList = (words: string[], joiner: 'and' | 'or' = 'and') =>
  words.length < 2 ? words.join('') : `${words.slice(0, -1).join(', ')} ${joiner} ${words.at(-1)}`;
