import type { IsMotionReduced } from './reducedMotion';

let reduced = false;

export const isMotionReduced: IsMotionReduced = async () => reduced;

export const setMotionReduced = (reduce: boolean) => {
  reduced = reduce;
};
