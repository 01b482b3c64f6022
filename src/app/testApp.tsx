import type { NavigationAction } from '@react-navigation/native';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { User } from '../api/account/auth';
import { queryClient } from '../api/cache/queryClient';
import { startFakeServer, stopFakeServer } from '../api/http/fakeServer';
import { storeTokens } from '../api/http/tokens';
import { AuthProvider, useAuth } from '../auth/AuthProvider';
import { rootNavigation } from '../navigation/rootNavigation';
import { resetAppState } from '../platform/appState.fake';
import { resetBiometrics } from '../platform/biometrics.fake';
import { resetLinks } from '../platform/links.fake';
import { resetNotificationTaps } from '../platform/notificationTaps.fake';
import { resetSecureStore, secureStore } from '../platform/secureStore.fake';
import { ThemeProvider } from '../ui/theme/ThemeProvider';
import { RootNavigator } from './RootNavigator';

export let profile: { user: Partial<User>; onboardingCompleted: boolean };
export let auth: ReturnType<typeof useAuth>;
const Member = () => {
  auth = useAuth();
  return null;
};

/** For tests: the whole app, with a member who is signed in or has yet to. */
export const startApp = async ({ signedIn = true, locked = false, onboarded = true } = {}) => {
  profile = { user: { id: 'asha' }, onboardingCompleted: onboarded };
  if (signedIn) await storeTokens('a', 'r');
  if (locked) await secureStore.set('quvera.biometricLockEnabled', 'true');
  render(
    <QueryClientProvider client={queryClient}>
      <AuthProvider tasks={[]}>
        <ThemeProvider>
          <Member />
          <RootNavigator />
        </ThemeProvider>
      </AuthProvider>
    </QueryClientProvider>,
  );
  await waitFor(() => expect(auth.isLoading).toBe(false));
};

jest.useFakeTimers();

beforeEach(() => {
  startFakeServer(({ line }) =>
    /\/(auth|users\/me)\b/.test(line)
      ? [200, { ...profile, tokens: { accessToken: 'a', refreshToken: 'r' } }]
      : 'no answer',
  );
});
afterEach(() => {
  stopFakeServer();
  resetSecureStore();
  resetAppState();
  resetBiometrics();
  resetNotificationTaps();
  resetLinks();
});

export const openScreen = () => rootNavigation.getCurrentRoute()?.name;
export const link = (deepLink: string) => ({ deepLink });
export const open = (action: NavigationAction) => act(async () => rootNavigation.dispatch(action));
export const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
