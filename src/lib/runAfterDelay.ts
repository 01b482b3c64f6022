import { appState } from '../platform/appState';

/**
 * Runs `work` once, after `wait` milliseconds or as soon as the app is put aside: a phone's timers stand still then, and the
 * app may never come back. Gives a function that runs it at once, unless it has run.
 */
export const runAfterDelay = (work: () => void, wait: number): (() => void) => {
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
