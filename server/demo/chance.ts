/** The same seed gives the same life, so that what somebody saw in a demo can be seen again. */
export const createChance = (seed: number) => {
  let state = seed;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  return {
    between: (from: number, to: number) => from + next() * (to - from),
    /** A share of 0.8 is four times out of five. */
    happens: (share: number) => next() < share,
    pick: <Choice>(choices: readonly Choice[]) => choices[Math.floor(next() * choices.length)]!,
  };
};

export type Chance = ReturnType<typeof createChance>;
