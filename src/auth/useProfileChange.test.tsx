import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { queryClient } from '../api/cache/queryClient';
import { later, startFakeServer, stopFakeServer } from '../api/http/fakeServer';
import { clearTokens, storeTokens } from '../api/http/tokens';
import { AuthProvider, useAuth } from './AuthProvider';
import { useProfileChange } from './useProfileChange';

afterEach(async () => {
  stopFakeServer();
  queryClient.clear();
  await clearTokens();
});

test('the latest tap shows while saves run, and what the account holds after them', async () => {
  const account = { id: 'asha', countryCode: 'IN' };
  const answers = [later<boolean>(), later<boolean>()];
  const sent = startFakeServer(async ({ line, body }) => {
    if (!line.startsWith('PATCH')) return [200, { user: account, onboardingCompleted: true }];
    const isTaken = await answers[sent.filter((each) => each.line.startsWith('PATCH')).length - 1]!.promise;
    if (!isTaken) return [500, {}];
    Object.assign(account, body);
    return [200, { user: { ...account } }];
  });
  await storeTokens('access', 'refresh');
  const onFailure = jest.fn();
  const { result } = renderHook(() => ({ ...useProfileChange(onFailure), user: useAuth().user }), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <QueryClientProvider client={queryClient}>
        <AuthProvider tasks={[]}>{children}</AuthProvider>
      </QueryClientProvider>
    ),
  });
  await waitFor(() => expect(result.current.shown.countryCode).toBe('IN'));

  act(() => result.current.change({ countryCode: 'DE' }));
  act(() => result.current.change({ countryCode: 'NP' }));
  await waitFor(() => expect(result.current).toMatchObject({ shown: { countryCode: 'NP' }, isSaving: true }));
  answers[0]!.give(false);
  await waitFor(() => expect(onFailure).toHaveBeenCalledTimes(1));
  expect(result.current).toMatchObject({ shown: { countryCode: 'NP' }, user: { countryCode: 'IN' } });
  answers[1]!.give(true);
  await waitFor(() => expect(result.current.isSaving).toBe(false));
  expect(result.current).toMatchObject({ shown: { countryCode: 'NP' }, user: { countryCode: 'NP' } });
});
