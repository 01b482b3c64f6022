import type { Location, Position } from './location';

const watches = new Set<(position: Position) => void>();
let here: Position | null = null;

export const location: Location = {
  allow: async () => 'precise',
  async watch(listener) {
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

export const resetLocation = () => {
  watches.clear();
  here = null;
};
