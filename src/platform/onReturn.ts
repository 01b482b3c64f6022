import { appState } from './appState';

/** For what may have changed while the member was away, and for timers: a phone that slept has not counted the time. */
export const onReturn = (work: () => unknown) =>
  appState.subscribe((phase) => {
    if (phase === 'active') work();
  });
