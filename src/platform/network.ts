import { addEventListener, refresh } from '@react-native-community/netinfo';

export type NetworkState = { connected: boolean | null; internetReachable: boolean | null };

export type Network = {
  /** A new listener is first told the current state, possibly before this returns. */
  subscribe(listener: (state: NetworkState) => void): () => void;
  /** Looks again instead of waiting for the phone to notice; listeners hear of a change. */
  recheck(): Promise<void>;
};

export const network: Network = {
  subscribe: (listener) =>
    addEventListener((state) =>
      listener({ connected: state.isConnected, internetReachable: state.isInternetReachable }),
    ),
  recheck: async () => {
    await refresh();
  },
};
