import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, cleanup, render, screen } from '@testing-library/react-native';
import { queryClient } from '../../api/cache/queryClient';
import { apiClient } from '../../api/http/client';
import { startFakeServer, stopFakeServer } from '../../api/http/fakeServer';
import { resetNetwork, setOnline } from '../../platform/network.fake';
import { Text } from '../text/Text';
import { useRetryOnline } from './useRetryOnline';

const Page = () => {
  useRetryOnline();
  const { status } = useQuery({ queryKey: ['recipes'], queryFn: () => apiClient.get('/recipes') });
  return <Text>{status}</Text>;
};
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  cleanup();
  queryClient.clear();
  resetNetwork();
  stopFakeServer();
  jest.useRealTimers();
});

test('a page without a network says so at once, and shows what it is for as soon as there is one', async () => {
  setOnline(false);
  const sent = startFakeServer(() => 'no answer');
  render(
    <QueryClientProvider client={queryClient}>
      <Page />
    </QueryClientProvider>,
  );
  await pass(50);
  expect(screen.getByText('error')).toBeTruthy();
  await pass(10_000);
  expect(sent).toHaveLength(1);

  startFakeServer(() => [200, {}]);
  act(() => setOnline(true));
  await pass(50);
  expect(screen.getByText('success')).toBeTruthy();
});
