import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import { openDialogs, resetDialogs } from '../../../../platform/dialogs.fake';
import { useRecipeRating } from './useRecipeRating';

const never = { gcTime: Number.POSITIVE_INFINITY, retry: false };

let stored: number | null;
let refused: number[];

beforeEach(() => {
  stored = 2;
  refused = [];
  startFakeServer(({ line, body }) => {
    const level = line.startsWith('PUT') ? (body as { rating: number }).rating : null;
    if (line.startsWith('GET')) return [200, { rating: stored }];
    if (level && refused.includes(level)) return [500, {}];
    stored = level;
    return [200, { rating: level }];
  });
});
afterEach(() => {
  stopFakeServer();
  resetDialogs();
});

const rated = async () => {
  const cache = new QueryClient({ defaultOptions: { queries: never, mutations: never } });
  const { result } = renderHook(() => useRecipeRating('poha'), {
    wrapper: ({ children }) => <QueryClientProvider client={cache}>{children}</QueryClientProvider>,
  });
  await waitFor(() => expect(result.current.rating).toBe(2));
  return result;
};

test('a rating shows at once, and a second press takes it back', async () => {
  const result = await rated();
  act(() => result.current.rate(4));
  await waitFor(() => expect(result.current.rating).toBe(4));
  await waitFor(() => expect(stored).toBe(4));
  act(() => result.current.rate(4));
  await waitFor(() => expect(stored).toBeNull());
  expect(result.current.rating).toBeNull();
});

test.each([
  ['the only press', [4], [4], 2],
  ['the first of two presses', [4, 3], [4], 3],
  ['both presses', [4, 3], [4, 3], 2],
])('when %s fails, what the server holds stands there in the end', async (_, presses, failing, left) => {
  refused = failing;
  const result = await rated();
  for (const level of presses) act(() => result.current.rate(level as 3 | 4));
  await waitFor(() => expect(openDialogs()).toHaveLength(failing.length));
  await waitFor(() => expect([result.current.rating, stored]).toEqual([left, left]));
});
