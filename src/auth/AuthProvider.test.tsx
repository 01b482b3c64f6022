import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { later, startFakeServer, stopFakeServer } from '../api/http/fakeServer';
import { resetSecureStore, secureStore } from '../platform/secureStore.fake';
import { AuthProvider, useAuth } from './AuthProvider';
import type { SessionTask } from './sessionTask';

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

test('a window that Android opens anew shows who signed in through the last one', async () => {
  const answer = later<[number, unknown]>();
  startFakeServer(() => answer.promise);
  const tasks: SessionTask[] = [];
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AuthProvider tasks={tasks}>{children}</AuthProvider>
  );
  const first = renderHook(useAuth, { wrapper });
  await waitFor(() => expect(first.result.current.isLoading).toBe(false));
  const signingIn = first.result.current.login({ email: 'ravi@quvera.example', password: 'x' });
  first.unmount();
  await secureStore.set('quvera.biometricLockEnabled', 'true');

  const { result } = renderHook(useAuth, { wrapper });
  expect(result.current.isLoading).toBe(true);
  await act(async () => {
    answer.give([
      200,
      { user: { id: 'ravi' }, onboardingCompleted: true, tokens: { accessToken: 'a', refreshToken: 'r' } },
    ]);
    await signingIn;
  });
  expect(result.current).toMatchObject({ user: { id: 'ravi' }, isLoading: false, isUnlocked: false });
  stopFakeServer();
  resetSecureStore();
});

test('a screen outside the provider is a mistake', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => renderHook(useAuth)).toThrow('useAuth must be used within an AuthProvider');
});
