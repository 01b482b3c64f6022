import { QueryClientProvider, useMutation, useQuery } from '@tanstack/react-query';
import { PersistQueryClientProvider } from '@tanstack/react-query-persist-client';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { keyValueStore, resetKeyValueStore } from '../../platform/keyValueStore.fake';
import { apiClient } from '../http/client';
import { later, startFakeServer, stopFakeServer } from '../http/fakeServer';
import { clearTokens, storeTokens } from '../http/tokens';
import { clearPersistedCache, persistOptions, queryClient } from './queryClient';

beforeEach(() => jest.useFakeTimers());
afterEach(async () => {
  cleanup();
  await clearPersistedCache();
  jest.runOnlyPendingTimers();
  resetKeyValueStore();
  jest.useRealTimers();
});

const Plan = ({ ask }: { ask: () => Promise<string> }) => (
  <Text>{useQuery({ queryKey: ['plans'], queryFn: ask }).data ?? '…'}</Text>
);
const app = (ask = async () => 'fetched') => (
  <PersistQueryClientProvider client={queryClient} persistOptions={persistOptions}>
    <Plan ask={ask} />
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

test('starts without a network leave what was saved as it was', async () => {
  await saveAndRestart();
  for (const _start of ['first', 'second']) {
    await pass(60_000);
    const view = render(app(() => Promise.reject(new Error('No network'))));
    await pass(10);
    await pass(10_000);
    expect(queryClient.getQueryState(['plans'])?.status).toBe('error');
    expect(screen.getByText('saved')).toBeTruthy();
    view.unmount();
    queryClient.clear();
  }
  render(app(() => new Promise(() => {})));
  await pass(10);
  // A card that shows failures must not begin with the one of the last start.
  expect(queryClient.getQueryState(['plans'])).toMatchObject({ data: 'saved', status: 'success' });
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

const Sender = ({ send }: { send: () => Promise<unknown> }) => {
  const { mutate, isPending } = useMutation({ mutationFn: send });
  return <Text onPress={isPending ? undefined : () => mutate()}>Send</Text>;
};

test('a button hears of what it sends before a second tap that comes at once', async () => {
  const send = jest.fn(() => new Promise(() => {}));
  render(
    <QueryClientProvider client={queryClient}>
      <Sender send={send} />
    </QueryClientProvider>,
  );
  fireEvent.press(screen.getByText('Send'));
  await act(async () => {});
  fireEvent.press(screen.getByText('Send'));
  await act(async () => {});
  expect(send).toHaveBeenCalledTimes(1);
});

type SavingProps = { save?: () => Promise<unknown>; onError?: () => void; onSuccess?: () => void };
const Saving = ({ save = () => apiClient.put('/recovery'), ...outcomes }: SavingProps) => {
  const { mutate } = useMutation({ mutationFn: save, ...outcomes });
  return <Text onPress={() => mutate()}>Save</Text>;
};

test('what a member asked for tells nobody that it has failed once they have signed out', async () => {
  const answer = later<[number]>();
  startFakeServer(() => answer.promise);
  const told = jest.fn();
  const press = async () => {
    fireEvent.press(screen.getByText('Save'));
    await pass(10);
  };
  render(
    <QueryClientProvider client={queryClient}>
      <Saving onError={told} />
    </QueryClientProvider>,
  );
  await press();
  await clearTokens();
  answer.give([500]);
  await pass(10);
  expect(told).not.toHaveBeenCalled();

  await clearPersistedCache();
  await press();
  expect(told).toHaveBeenCalledTimes(1);
  stopFakeServer();
});

test('who looks whether only the answer was lost takes nothing in the next account for theirs', async () => {
  const answer = later<[number]>();
  startFakeServer(({ line }) => (line.startsWith('PUT') ? answer.promise : [200, null]));
  const told = jest.fn();
  const saveOrLook = () => apiClient.put('/proposal').catch(() => apiClient.get('/proposal'));
  render(
    <QueryClientProvider client={queryClient}>
      <Saving save={saveOrLook} onSuccess={told} onError={told} />
    </QueryClientProvider>,
  );
  fireEvent.press(screen.getByText('Save'));
  await pass(10);
  await clearTokens();
  await clearPersistedCache();
  await storeTokens('of the next member', 'too');
  answer.give([500]);
  await pass(10);
  expect(told).not.toHaveBeenCalled();

  fireEvent.press(screen.getByText('Save'));
  await pass(10);
  expect(told).toHaveBeenCalledTimes(1);
  await clearTokens();
  stopFakeServer();
});

test('“Try again” stands after the time of one request where nothing ever answers', async () => {
  const sent = startFakeServer(() => new Promise(() => {}));
  const asked = queryClient.fetchQuery({ queryKey: ['recipes'], queryFn: () => apiClient.get('/recipes') });
  const failed = expect(asked).rejects.toMatchObject({ code: 'ECONNABORTED' });
  await pass(20_000);
  await failed;
  expect(sent).toHaveLength(1);
  stopFakeServer();
});
