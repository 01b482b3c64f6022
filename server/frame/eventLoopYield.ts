import { setImmediate } from 'node:timers/promises';

/** The last step before a pause may take as long again. */
const ENOUGH_MS = 5;

/** Gives a function that long work awaits at each step: it lets others be answered whenever the work has kept them waiting. */
export const createEventLoopYield = () => {
  let since = performance.now();
  return async () => {
    if (performance.now() - since < ENOUGH_MS) return;
    await setImmediate();
    since = performance.now();
  };
};
