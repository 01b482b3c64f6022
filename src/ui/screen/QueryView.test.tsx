import { QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native';
import { queryClient } from '../../api/cache/queryClient';
import { apiClient } from '../../api/http/client';
import { startFakeServer, stopFakeServer } from '../../api/http/fakeServer';
import { resetNetwork, setOnline } from '../../platform/network.fake';
import { Text } from '../text/Text';
import { QueryView } from './QueryView';

const query = { queryKey: ['nights'], queryFn: async () => (await apiClient.get<string[]>('/nights')).data };

afterEach(() => {
  cleanup();
  queryClient.clear();
  resetNetwork();
  stopFakeServer();
});

test('what was seen stays without a network, and gives way to a refusal', async () => {
  startFakeServer(() => [200, []]);
  render(
    <QueryClientProvider client={queryClient}>
      <QueryView query={query} waiting={<Text>Soon</Text>}>
        {(nights) => <Text>{nights.length} nights</Text>}
      </QueryView>
    </QueryClientProvider>,
  );
  expect(screen.getByText('Soon')).toBeOnTheScreen();
  expect(await screen.findByText('0 nights')).toBeOnTheScreen();

  setOnline(false);
  startFakeServer(() => 'no answer');
  await act(() => queryClient.refetchQueries());
  expect(queryClient.getQueryState(query.queryKey)?.status).toBe('error');
  expect(screen.getByText('0 nights')).toBeOnTheScreen();

  setOnline(true);
  startFakeServer(() => [403]);
  await act(() => queryClient.refetchQueries());
  expect(await screen.findByText('Something went wrong')).toBeOnTheScreen();
  // Deleted on another phone: the connection isn't to blame.
  startFakeServer(() => [404, { error: { code: 'not_found', message: "We couldn't find them." } }]);
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(await screen.findByText("We couldn't find them.")).toBeOnTheScreen();
  startFakeServer(() => [200, ['one', 'two']]);
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(await screen.findByText('2 nights')).toBeOnTheScreen();
});
