import type { Links } from './links';

const listeners = new Set<(url: string) => void>();
let opening: string | null = null;

export const links: Links = {
  opening: async () => opening,
  subscribe(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  async open() {},
  forgetOpening() {
    opening = null;
  },
};

export const setOpeningLink = (url: string | null) => {
  opening = url;
};

export const openLink = (url: string) => {
  for (const listener of [...listeners]) listener(url);
};

export const resetLinks = () => {
  listeners.clear();
  opening = null;
};
