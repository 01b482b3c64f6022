import { dehydrate, hydrate, QueryClient } from '@tanstack/react-query';
import { persistOptions } from '../cache/queryClient';
import { startFakeServer, stopFakeServer } from '../http/fakeServer';
import { workoutHistoryQuery } from './workoutHistory';

afterEach(stopFakeServer);

const newClient = () => new QueryClient({ defaultOptions: { queries: { gcTime: Infinity, retry: false } } });
const ask = (client: QueryClient) => client.fetchQuery({ ...workoutHistoryQuery(), staleTime: 0 });

test('the history is sent again only when it has changed', async () => {
  let items = [{ id: 's1', totalSets: 3 }];
  const requests = startFakeServer(({ headers }) => {
    const etag = `W/"${JSON.stringify(items)}"`;
    return headers['if-none-match'] === etag ? [304] : [200, { items }, { etag }];
  });
  const client = newClient();

  const first = await ask(client);
  expect(await ask(client)).toBe(first);

  items = [{ id: 's2', totalSets: 1 }, ...items];
  expect(await ask(client)).toEqual(items);
  const second = await ask(client);
  expect(second).toEqual(items);

  // What the app changed itself isn't what the server sent.
  client.setQueryData(workoutHistoryQuery().queryKey, (known) => known?.slice(1));
  expect(await ask(client)).toEqual(items);
  const tags = requests.map(({ headers }) => headers['if-none-match']?.length ?? 0);
  expect(tags.map(Boolean)).toEqual([false, true, true, true, false]);
});

test('nor is it sent again after the app was closed', async () => {
  const items = [{ id: 's1' }, { id: 's2' }];
  const requests = startFakeServer(({ headers }) =>
    headers['if-none-match'] ? [304] : [200, { items }, { etag: '"1"' }],
  );
  const before = newClient();
  await ask(before);
  const saved = dehydrate(before, persistOptions.dehydrateOptions);
  expect(dehydrate(before, persistOptions.dehydrateOptions).queries[0]?.state.data).toBe(
    saved.queries[0]?.state.data,
  );

  const after = newClient();
  hydrate(after, JSON.parse(JSON.stringify(saved)), persistOptions.hydrateOptions);
  expect(after.getQueryData(workoutHistoryQuery().queryKey)).toEqual(items);
  expect(await ask(after)).toEqual(items);
  expect(requests.map(({ headers }) => headers['if-none-match'])).toEqual([undefined, '"1"']);
});
