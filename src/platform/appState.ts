import { AppState as NativeAppState } from 'react-native';

export type AppPhase = 'active' | 'inactive' | 'background';

export type AppState = {
  current(): AppPhase;
  subscribe(listener: (phase: AppPhase) => void): () => void;
};

const phaseOf = (state: string): AppPhase =>
  state === 'active' || state === 'background' ? state : 'inactive';

/** Further ahead than what any page shows. */
let unaskedMoment = Date.UTC(2037, 0);

/**
 * The phone's engine remembers where the clocks stand. After a flight it goes on to tell the time at home, until it is asked for a
 * moment that it hasn't worked out yet.
 */
const noticeTimeZone = () => {
  unaskedMoment -= 1;
  new Date(unaskedMoment).getTimezoneOffset();
};

// The first to listen: the others ask what day it is.
NativeAppState.addEventListener('change', noticeTimeZone);

export const appState: AppState = {
  current: () => phaseOf(NativeAppState.currentState),
  subscribe(listener) {
    const subscription = NativeAppState.addEventListener('change', (state) => listener(phaseOf(state)));
    return () => subscription.remove();
  },
};
