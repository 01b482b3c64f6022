import type { AppState } from './appState';

const current = () => (document.visibilityState === 'hidden' ? 'background' : 'active');

export const appState: AppState = {
  current,
  subscribe(listener) {
    const tell = () => listener(current());
    document.addEventListener('visibilitychange', tell);
    return () => document.removeEventListener('visibilitychange', tell);
  },
};
