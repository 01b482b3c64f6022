const TAKE_OVER = 6;
const STEP = 26;

/** Whether a finger that moved this far is turning the wheel, rather than tapping or swiping sideways. */
export const turnsWheel = (across: number, down: number) =>
  Math.abs(down) > TAKE_OVER && Math.abs(down) > Math.abs(across);

/**
 * How many steps a finger has pulled the wheel down that weren't counted yet, and the travel they used up.
 * What is left over counts towards the next step.
 */
export const stepsPulled = (travel: number, used: number) => {
  const steps = Math.trunc((travel - used) / STEP);
  return { steps, used: used + steps * STEP };
};
