import { appState } from './appState';

/**
 * Whenever the member comes back to the app. For what may have changed meanwhile, and for timers: a phone that slept has not counted
 * the time.
 */
export const onForeground = (work: () => unknown) =>
  appState.subscribe((phase) => {
    if (phase === 'active') work();
  });
