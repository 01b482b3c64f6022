import type { Network } from './network';

export const network: Network = {
  subscribe(listener) {
    const tell = () =>
      listener({ connected: navigator.onLine, internetReachable: navigator.onLine ? null : false });
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    tell();
    return () => {
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
  isOffline: () => !navigator.onLine,
  // A browser knows at once, and has nothing to be asked again.
  recheck: async () => {},
};
