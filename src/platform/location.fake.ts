import type { Location, Position } from './location';

const watches = new Set<(position: Position) => void>();
let isAllowed = true;
let isOn = true;
let here: Position | null = null;

export const location: Location = {
  allow: async () => isAllowed,
  async watch(listener) {
    if (!isOn) throw new Error('Location services are off');
    const watch = (position: Position) => listener(position);
    watches.add(watch);
    return () => {
      watches.delete(watch);
    };
  },
  async current() {
    if (!here) throw new Error('No position yet');
    return here;
  },
};

export const moveTo = (position: Position) => {
  here = position;
  for (const watch of [...watches]) watch(position);
};

export const watchCount = () => watches.size;

export const setLocation = (state: { allowed?: boolean; on?: boolean }) => {
  isAllowed = state.allowed ?? isAllowed;
  isOn = state.on ?? isOn;
};

export const resetLocation = () => {
  watches.clear();
  isAllowed = true;
  isOn = true;
  here = null;
};
