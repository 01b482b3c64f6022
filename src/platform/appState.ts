import { AppState as NativeAppState } from 'react-native';

export type AppPhase = 'active' | 'inactive' | 'background';

export type AppState = {
  current(): AppPhase;
  subscribe(listener: (phase: AppPhase) => void): () => void;
};

const phaseOf = (state: string): AppPhase =>
  state === 'active' || state === 'background' ? state : 'inactive';

export const appState: AppState = {
  current: () => phaseOf(NativeAppState.currentState),
  subscribe(listener) {
    const subscription = NativeAppState.addEventListener('change', (state) => listener(phaseOf(state)));
    return () => subscription.remove();
  },
};
