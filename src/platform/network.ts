import { addEventListener } from '@react-native-community/netinfo';

export type NetworkState = { connected: boolean | null; internetReachable: boolean | null };

export type Network = {
  /** A new listener is first told the current state, possibly before this returns. */
  subscribe(listener: (state: NetworkState) => void): () => void;
};

export const network: Network = {
  subscribe: (listener) =>
    addEventListener((state) =>
      listener({ connected: state.isConnected, internetReachable: state.isInternetReachable }),
    ),
};
