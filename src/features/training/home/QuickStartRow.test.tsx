import { NavigationContainer } from '@react-navigation/native';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render, screen, waitFor } from '@testing-library/react-native';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { QuickStartRow } from './QuickStartRow';

const program = (id: string, durationMinutes: number) => ({
  id,
  name: `Program ${id}`,
  type: 'training',
  imageUrl: `https://pictures.example/${id}`,
  workouts: [{ id: `${id}-w`, name: 'Short one', durationMinutes }],
});
const PROGRAMS = [program('a', 20), program('b', 50), program('c', 10)];

afterEach(stopFakeServer);

test.each([
  ['holds the workouts of all programmes', PROGRAMS, 1],
  ['only names the programmes', PROGRAMS.map(({ workouts, ...named }) => named), 4],
])('where the catalogue %s, only what is missing is asked for', async (_, items, requests) => {
  const sent = startFakeServer(({ line }) => {
    const [, , id] = line.split('/');
    return [200, id ? PROGRAMS.find((each) => each.id === id) : { items }];
  });
  const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  render(
    <QueryClientProvider client={cache}>
      <NavigationContainer>
        <QuickStartRow />
      </NavigationContainer>
    </QueryClientProvider>,
  );
  await waitFor(() =>
    expect(screen.getAllByText(/^Program/).map(({ props }) => props.children)).toEqual([
      'Program c',
      'Program a',
    ]),
  );
  expect(sent).toHaveLength(requests);
});
