const BETWEEN = /[.!?;,&\n]+|\b(?:and|but|because|so|aur|lekin|par)\b/i;
const FEWEST_WORDS = 3;

export const partsOf = (text: string) => text.split(BETWEEN).map((part) => part.trim());

/** Members tell much about themselves before they ask. */
export const longPartsOf = (text: string) =>
  partsOf(text).filter((part) => part.split(/\s+/).length >= FEWEST_WORDS);

/** Of one thought. Whoever writes more without a stop has said several things, which run into each other. */
const MOST_WORDS = 20;
const NEXT_THOUGHT = 14;
export const isOneThought = (text: string) => text.trim().split(/\s+/).length <= MOST_WORDS;

/** What comes behind them means its opposite alone. */
const NOT = /^(?:not|no|never|without|nahi|nahin|nhi|isn['’]?t|don['’]?t|didn['’]?t|im?possible)$/i;

/** Members also say the worst by the way, and without a comma: so each sentence is cut in two, after each of its words. */
export const cutAnywhere = (text: string) =>
  text.split(/[.!?;\n]+/).flatMap((sentence) => {
    const words = sentence.trim().split(/\s+/);
    const starts = Array.from(
      { length: Math.ceil(words.length / NEXT_THOUGHT) },
      (_, at) => at * NEXT_THOUGHT,
    );
    return starts.flatMap((start) => {
      const thought = words.slice(start, start + MOST_WORDS);
      const cuts = thought.flatMap((_, at) => {
        const isNegated = thought.slice(Math.max(0, at - 2), at).some((word) => NOT.test(word));
        return isNegated ? [] : [thought.slice(0, at), thought.slice(at)];
      });
      return cuts.filter(({ length }) => length >= FEWEST_WORDS).map((part) => part.join(' '));
    });
  });
