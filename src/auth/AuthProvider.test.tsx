import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { startFakeServer, stopFakeServer } from '../api/http/fakeServer';
import { AuthProvider, useAuth } from './AuthProvider';

test('screens follow the session', async () => {
  startFakeServer(() => [
    200,
    { user: { id: 'ravi' }, onboardingCompleted: true, tokens: { accessToken: 'a', refreshToken: 'r' } },
  ]);
  const { result } = renderHook(useAuth, {
    wrapper: ({ children }: { children: ReactNode }) => <AuthProvider tasks={[]}>{children}</AuthProvider>,
  });
  expect(result.current).toMatchObject({ isLoading: true, isAuthenticated: false });
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  await act(() => result.current.signup({ email: 'ravi@quvera.example', password: 'x', fullName: 'Ravi' }));
  expect(result.current).toMatchObject({ user: { id: 'ravi' }, isAuthenticated: true });
  await act(() => result.current.logout());
  expect(result.current).toMatchObject({ user: null, isAuthenticated: false });
  stopFakeServer();
});

test('a screen outside the provider is a mistake', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => renderHook(useAuth)).toThrow('useAuth must be used within an AuthProvider');
});
