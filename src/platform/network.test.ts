type State = { type: string; isConnected: boolean; isInternetReachable: boolean };

let mockTell: (state: State) => void;
jest.mock('@react-native-community/netinfo', () => ({
  addEventListener: (listener: typeof mockTell) => {
    mockTell = listener;
    return () => {};
  },
}));

test('a phone that has not looked for its network yet counts as online', () => {
  const { network } = jest.requireActual<typeof import('./network')>('./network.ts');
  mockTell({ type: 'unknown', isConnected: false, isInternetReachable: false });
  expect(network.isOffline()).toBe(false);
  mockTell({ type: 'none', isConnected: false, isInternetReachable: false });
  expect(network.isOffline()).toBe(true);
  mockTell({ type: 'wifi', isConnected: true, isInternetReachable: true });
  expect(network.isOffline()).toBe(false);
});
