import type { Announce } from './announcements';

let region: HTMLElement | undefined;

const liveRegion = () => {
  if (region) return region;
  region = document.createElement('div');
  region.setAttribute('aria-live', 'polite');
  region.style.cssText = 'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  document.body.append(region);
  return region;
};

export const announce: Announce = (text) => {
  const live = liveRegion();
  live.textContent = '';
  // A region is read when it changes: a new one must be known first, and the same text said twice must differ.
  setTimeout(() => {
    live.textContent = text;
  }, 100);
};
