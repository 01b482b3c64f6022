import { appState } from '../platform/appState';

/**
 * Once, after a while or as soon as the app is put aside: a phone's timers stand still then, and the app may never come
 * back. Gives the way to do it at once, which does nothing when it is done.
 */
export const doSoon = (work: () => void, wait: number): (() => void) => {
  let isDone = false;
  const doNow = () => {
    if (isDone) return;
    isDone = true;
    clearTimeout(timer);
    stopWatching();
    work();
  };
  const timer = setTimeout(doNow, wait);
  const stopWatching = appState.subscribe((phase) => {
    if (phase === 'background') doNow();
  });
  if (appState.current() === 'background') doNow();
  return doNow;
};
