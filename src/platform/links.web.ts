import type { Links } from './links';

// Navigation rewrites the address as soon as it draws a screen.
let opening: string | null = window.location.href;

const isOnPhone = () => /android|iphone|ipad|mobile/i.test(navigator.userAgent);

export const links: Links = {
  opening: async () => opening,
  // Another address in a browser is another page, which has its own opening link.
  subscribe: () => () => {},
  async open(url) {
    const { protocol } = new URL(url);
    // On a desktop mostly nothing happens, and no browser tells.
    if (protocol === 'sms:' && !isOnPhone()) throw new Error('Nothing here writes text messages.');
    if (protocol === 'http:' || protocol === 'https:') window.open(url, '_blank', 'noopener');
    else if (['mailto:', 'tel:', 'sms:'].includes(protocol)) window.location.assign(url);
    // Anything else may be a script that would run as this page.
    else throw new Error(`A browser can't open ${protocol} links.`);
  },
  forgetOpening() {
    opening = null;
    window.history.replaceState(window.history.state, '', '/');
  },
};
