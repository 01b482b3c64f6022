import { act, render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { setNetwork } from '../platform/network.fake';
import { OfflineBanner } from './OfflineBanner';

test('only a phone that is certainly not connected is called offline', () => {
  render(
    <SafeAreaInsetsContext value={{ top: 24, bottom: 0, left: 0, right: 0 }}>
      <OfflineBanner />
    </SafeAreaInsetsContext>,
  );
  const shown = ([connected, internetReachable]: (boolean | null)[]) => {
    act(() => setNetwork({ connected: connected ?? null, internetReachable: internetReachable ?? null }));
    return screen.queryByText('No internet connection') !== null;
  };
  const states = [
    [true, true],
    [false, false],
    [null, null],
    [false, null],
    [true, false],
  ];
  expect(states.map(shown)).toEqual([false, true, false, true, false]);
});
