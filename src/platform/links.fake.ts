import type { Links } from './links';

const listeners = new Set<(url: string) => void>();
let opening: string | null = null;

/** Every address the app asked to open, the latest last. */
export const openedLinks: string[] = [];

export const links: Links = {
  opening: async () => opening,
  subscribe(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  async open(url) {
    openedLinks.push(url);
  },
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
  openedLinks.length = 0;
};
