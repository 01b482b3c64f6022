import { addEventListener, type NetInfoState, refresh } from '@react-native-community/netinfo';

export type NetworkState = { connected: boolean | null; internetReachable: boolean | null };

export type Network = {
  /** A new listener is first told the current state, possibly before this returns. */
  subscribe(listener: (state: NetworkState) => void): () => void;
  /** As far as the phone knows at this moment; an unknown state counts as online. */
  isOffline(): boolean;
  /** Looks again instead of waiting for the phone to notice; listeners hear of a change. */
  recheck(): Promise<void>;
};

/** Before it has looked for the first time, the phone's module says "unknown", and "not connected" with it. */
const stateOf = ({ type, isConnected, isInternetReachable }: NetInfoState): NetworkState =>
  type === 'unknown'
    ? { connected: null, internetReachable: null }
    : { connected: isConnected, internetReachable: isInternetReachable };

const subscribe: Network['subscribe'] = (listener) => addEventListener((state) => listener(stateOf(state)));

let connected: boolean | null = null;
subscribe((state) => {
  connected = state.connected;
});

export const network: Network = {
  subscribe,
  isOffline: () => connected === false,
  recheck: async () => {
    await refresh();
  },
};
