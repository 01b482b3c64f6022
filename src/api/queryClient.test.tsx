import { useQuery } from '@tanstack/react-query';
import { PersistQueryClientProvider } from '@tanstack/react-query-persist-client';
import { act, cleanup, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { keyValueStore, resetKeyValueStore } from '../platform/keyValueStore.fake';
import { clearPersistedCache, persistOptions, queryClient } from './queryClient';

beforeEach(() => jest.useFakeTimers());
afterEach(async () => {
  cleanup();
  await clearPersistedCache();
  jest.runOnlyPendingTimers();
  resetKeyValueStore();
  jest.useRealTimers();
});

const Plan = () => (
  <Text>{useQuery({ queryKey: ['plans'], queryFn: async () => 'fetched' }).data ?? '…'}</Text>
);
const app = () => (
  <PersistQueryClientProvider client={queryClient} persistOptions={persistOptions}>
    <Plan />
  </PersistQueryClientProvider>
);
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** Fills the cache, saves it and leaves the memory as empty as a restart does. */
const saveAndRestart = async () => {
  const view = render(app());
  await pass(10);
  queryClient.setQueryData(['plans'], 'saved');
  queryClient.setQueryData(['readiness'], 80);
  queryClient.setQueryData([7], 'no family');
  await queryClient
    .fetchQuery({
      queryKey: ['mealLogs'],
      queryFn: () => Promise.reject(new Error('No network')),
      retry: false,
    })
    .catch(() => {});
  await pass(1000);
  view.unmount();
  queryClient.clear();
};

test('answers of the chosen families survive a restart for a day', async () => {
  await saveAndRestart();
  const view = render(app());
  await pass(10);
  expect(screen.getByText('saved')).toBeTruthy();
  expect(
    queryClient
      .getQueryCache()
      .getAll()
      .map(({ queryKey }) => queryKey),
  ).toEqual([['plans']]);
  view.unmount();

  await pass(25 * 60 * 60 * 1000);
  queryClient.clear();
  render(app());
  expect(await screen.findByText('fetched')).toBeTruthy();
});

test('a sign-out during the restore leaves nothing, in memory or on the phone', async () => {
  await saveAndRestart();
  render(
    <PersistQueryClientProvider client={queryClient} persistOptions={persistOptions}>
      <Text>Sign in</Text>
    </PersistQueryClientProvider>,
  );
  await act(() => clearPersistedCache());
  await pass(5000);
  expect(queryClient.getQueryCache().getAll()).toEqual([]);
  expect(await keyValueStore.keys()).toEqual([]);
});
