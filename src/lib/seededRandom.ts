/**
 * Random numbers for demos and for trials with chance in them: the same seed gives the same again, so that what was seen can be
 * repeated.
 */
export const createSeededRandom = (seed: number) => {
  let state = seed;
  /** From 0 to 1. */
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  /** A whole number, zero included. */
  const below = (limit: number) => Math.floor(next() * limit);
  return {
    next,
    below,
    between: (from: number, to: number) => from + next() * (to - from),
    /** A share of 0.8 is four times out of five. */
    happens: (share: number) => next() < share,
    pick: <Choice>(choices: readonly Choice[]) => choices[below(choices.length)]!,
  };
};

export type SeededRandom = ReturnType<typeof createSeededRandom>;
