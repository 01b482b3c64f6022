import { setImmediate } from 'node:timers/promises';

const LONGEST_MS = 10;

/** For work that takes long: awaited at each step, it lets others be answered whenever it has kept them waiting. */
export const createPauses = () => {
  let since = performance.now();
  return async () => {
    if (performance.now() - since < LONGEST_MS) return;
    await setImmediate();
    since = performance.now();
  };
};
