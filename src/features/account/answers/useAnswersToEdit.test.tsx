import { type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { onboardingProfileQuery } from '../../../api/account/onboarding';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import { useAnswersToEdit } from './useAnswersToEdit';
import { useOwnChanges } from './useOwnChanges';

const { queryKey } = onboardingProfileQuery();
let cache: QueryClient;
const open = () =>
  renderHook(useAnswersToEdit, {
    wrapper: ({ children }: { children: ReactNode }) => (
      <QueryClientProvider client={cache}>{children}</QueryClientProvider>
    ),
  }).result;

const askAnew = () =>
  act(async () => {
    await cache.refetchQueries();
    await new Promise((told) => setTimeout(told));
  });

beforeEach(() => {
  cache = createTestCache();
  // What the phone has read a moment ago.
  cache.setQueryData<unknown>(queryKey, { allergens: ['Nuts'] });
});
afterEach(() => {
  stopFakeServer();
  cache.clear();
});

test('a form begins with what the account holds now, not with what the phone has read, and follows it', async () => {
  startFakeServer(() => [200, { onboardingProfile: { allergens: ['Nuts', 'Soy'] } }]);
  const form = open();
  expect(form.current).toMatchObject({ answers: undefined, isLoading: true });
  await waitFor(() => expect(form.current.answers).toEqual({ allergens: ['Nuts', 'Soy'] }));
  startFakeServer(() => [200, { onboardingProfile: { allergens: ['Nuts', 'Soy', 'Eggs'] } }]);
  await askAnew();
  expect(form.current.answers).toEqual({ allergens: ['Nuts', 'Soy', 'Eggs'] });
  startFakeServer(() => [500]);
  await askAnew();
  expect(form.current).toMatchObject({ answers: { allergens: ['Nuts', 'Soy', 'Eggs'] }, isError: false });
});

test('without them there is no form, until another try', async () => {
  startFakeServer(() => 'no answer');
  const form = open();
  await waitFor(() => expect(form.current.isError).toBe(true));
  expect(form.current).toMatchObject({ answers: undefined, isLoading: false });
  startFakeServer(() => [200, { onboardingProfile: null }]);
  act(() => void form.current.refetch());
  await waitFor(() => expect(form.current.answers).toEqual({}));
  expect(form.current.isError).toBe(false);
});

test.each([
  ['what another phone has added stays', ['Nuts', 'Soy'], ['Nuts', 'Eggs'], ['Nuts', 'Eggs', 'Soy']],
  ['what another phone has taken out stays out', ['Nuts', 'Soy'], [], ['Soy']],
  ['"None" gives way to what another phone has named', ['None'], ['Nuts', 'Eggs'], ['Eggs']],
])('of a list only what was changed here is saved: %s', (_what, chosen, now, saved) => {
  const form = renderHook(useOwnChanges<{ allergens: string[] }>, { initialProps: { allergens: ['Nuts'] } });
  act(() => form.result.current.change({ allergens: chosen }));
  expect(form.result.current.changesTo({ allergens: now })).toEqual({ allergens: saved });

  // Once the form shows it, it can be taken out here, too.
  form.rerender({ allergens: now });
  act(() => form.result.current.change({ allergens: ['Wheat'] }));
  expect(form.result.current.changesTo({ allergens: now })).toEqual({ allergens: ['Wheat'] });
});
