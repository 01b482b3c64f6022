import { createListeners } from './createListeners';
import type { ReducedMotion } from './reducedMotion';

let reduced = false;
const listeners = createListeners();

export const reducedMotion: ReducedMotion = { isOn: () => reduced, subscribe: listeners.subscribe };

export const setMotionReduced = (reduce: boolean) => {
  reduced = reduce;
  listeners.tell();
};
