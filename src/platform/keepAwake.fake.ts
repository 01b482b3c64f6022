import type { KeepAwake } from './keepAwake';

const holds = new Set<symbol>();

export const keepAwake: KeepAwake = () => {
  const hold = Symbol('hold');
  holds.add(hold);
  return () => {
    holds.delete(hold);
  };
};

export const staysAwake = () => holds.size > 0;

export const resetKeepAwake = () => holds.clear();
