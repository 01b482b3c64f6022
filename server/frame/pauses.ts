import { setImmediate } from 'node:timers/promises';

/** The last step before a pause may take as long again. */
const ENOUGH_MS = 5;

/** For work that takes long: awaited at each step, it lets others be answered whenever it has kept them waiting. */
export const createPauses = () => {
  let since = performance.now();
  return async () => {
    if (performance.now() - since < ENOUGH_MS) return;
    await setImmediate();
    since = performance.now();
  };
};
