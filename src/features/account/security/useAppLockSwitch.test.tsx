import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { useAuth } from '../../../auth/AuthProvider';
import { useAppLockSwitch } from './useAppLockSwitch';

jest.mock('../../../auth/AuthProvider', () => ({ useAuth: jest.fn() }));

const cache = new QueryClient();
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={cache}>{children}</QueryClientProvider>
);

test.each([
  { isBiometricHardwareReady: true, isBiometricLockEnabled: false, disabled: false },
  { isBiometricHardwareReady: false, isBiometricLockEnabled: false, disabled: true },
  // All fingerprints were removed from the phone since.
  { isBiometricHardwareReady: false, isBiometricLockEnabled: true, disabled: false },
])('%j', ({ disabled, ...state }) => {
  jest.mocked(useAuth).mockReturnValue(state as never);
  const { result } = renderHook(() => useAppLockSwitch(jest.fn()), { wrapper });
  expect(result.current.disabled).toBe(disabled);
});
