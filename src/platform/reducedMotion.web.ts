import type { ReducedMotion } from './reducedMotion';

const asked = matchMedia('(prefers-reduced-motion: reduce)');

export const reducedMotion: ReducedMotion = {
  isOn: () => asked.matches,
  subscribe: (listener) => {
    asked.addEventListener('change', listener);
    return () => asked.removeEventListener('change', listener);
  },
};
