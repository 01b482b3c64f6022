import { addEventListener, refresh } from '@react-native-community/netinfo';

export type NetworkState = { connected: boolean | null; internetReachable: boolean | null };

export type Network = {
  /** A new listener is first told the current state, possibly before this returns. */
  subscribe(listener: (state: NetworkState) => void): () => void;
  /** As far as the phone knows at this moment; an unknown state counts as online. */
  isOffline(): boolean;
  /** Looks again instead of waiting for the phone to notice; listeners hear of a change. */
  recheck(): Promise<void>;
};

let connected: boolean | null = null;
addEventListener((state) => {
  connected = state.isConnected;
});

export const network: Network = {
  subscribe: (listener) =>
    addEventListener((state) =>
      listener({ connected: state.isConnected, internetReachable: state.isInternetReachable }),
    ),
  isOffline: () => connected === false,
  recheck: async () => {
    await refresh();
  },
};
