import type { Network, NetworkState } from './network';

const online: NetworkState = { connected: true, internetReachable: true };
const listeners = new Set<(state: NetworkState) => void>();
let state = online;

export const network: Network = {
  subscribe(listener) {
    listeners.add(listener);
    listener(state);
    return () => listeners.delete(listener);
  },
  isOffline: () => state.connected === false,
  recheck: async () => {},
};

export const setNetwork = (next: NetworkState) => {
  state = next;
  for (const listener of [...listeners]) listener(state);
};

export const setOnline = (connected: boolean) => setNetwork({ connected, internetReachable: connected });

export const resetNetwork = () => {
  listeners.clear();
  state = online;
};
