import type { AppPhase, AppState } from './appState';

const listeners = new Set<(phase: AppPhase) => void>();
let phase: AppPhase = 'active';

export const appState: AppState = {
  current: () => phase,
  subscribe(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

export const setAppPhase = (next: AppPhase) => {
  phase = next;
  for (const listener of [...listeners]) listener(phase);
};

export const resetAppState = () => {
  listeners.clear();
  phase = 'active';
};
