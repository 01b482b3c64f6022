import type { RefObject } from 'react';

let isBehind = false;

/** To be called with each letter and tap: until that is drawn, no other control knows of it. */
export const noteChange = () => {
  isBehind = true;
  void Promise.resolve().then(() => {
    isBehind = false;
  });
};

/**
 * Runs the latest `act` when all letters and taps so far are drawn. A phone that was busy hands them over in one go, and draws
 * them after the last: a form would be saved without them.
 */
export const runAfterDraw = (act: RefObject<(() => void) | null | undefined>) => {
  if (isBehind) setTimeout(() => act.current?.());
  else act.current?.();
};
