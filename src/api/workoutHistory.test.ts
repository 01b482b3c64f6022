import { QueryClient } from '@tanstack/react-query';
import { startFakeServer, stopFakeServer } from './http/fakeServer';
import { workoutHistoryQuery } from './workoutSessions';

afterEach(stopFakeServer);

test('the history is sent again only when it has changed', async () => {
  let items = [{ id: 's1', totalSets: 3 }];
  const requests = startFakeServer(({ headers }) => {
    const etag = `W/"${JSON.stringify(items)}"`;
    return headers['if-none-match'] === etag ? [304] : [200, { items }, { etag }];
  });
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity, retry: false } } });
  const ask = async () => client.fetchQuery({ ...workoutHistoryQuery(), staleTime: 0 });

  const first = await ask();
  expect(await ask()).toBe(first);

  items = [{ id: 's2', totalSets: 1 }, ...items];
  expect(await ask()).toEqual(items);
  const second = await ask();
  expect(second).toEqual(items);

  // What the app changed itself isn't what the server sent.
  client.setQueryData(workoutHistoryQuery().queryKey, (known) => known?.slice(1));
  expect(await ask()).toEqual(items);
  const tags = requests.map(({ headers }) => headers['if-none-match']?.length ?? 0);
  expect(tags.map(Boolean)).toEqual([false, true, true, true, false]);
});
