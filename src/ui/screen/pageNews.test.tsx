import { QueryClientContext, QueryObserver, queryOptions, skipToken, useQuery } from '@tanstack/react-query';
import { act, cleanup, render } from '@testing-library/react-native';
import { queryClient } from '../../api/cache/queryClient';
import { GoesOn, openPageClient } from './pageNews';

const WEIGHT = queryOptions<number>({ queryKey: ['weight'], queryFn: skipToken });

const drawn: string[] = [];
const Weight = ({ name }: { name: string }) => {
  drawn.push(`${name} ${useQuery(WEIGHT).data}`);
  return null;
};

afterEach(() => {
  cleanup();
  queryClient.clear();
});

test('react-query still tells of new answers by `onQueryUpdate` alone, which pageNews.tsx replaces', () => {
  queryClient.setQueryData(WEIGHT.queryKey, 70);
  const observer = new QueryObserver(queryClient, WEIGHT);
  const stop = observer.subscribe(() => undefined);
  const hear = observer.onQueryUpdate.bind(observer);
  observer.onQueryUpdate = jest.fn();
  queryClient.setQueryData(WEIGHT.queryKey, 71);
  expect(observer.onQueryUpdate).toHaveBeenCalledTimes(1);
  expect(observer.getCurrentResult().data).toBe(70);
  hear();
  expect(observer.getCurrentResult().data).toBe(71);
  stop();
});

test('beneath another page only what goes on hears of new answers; the rest draws the last of them, once', async () => {
  let isOpen = true;
  const { client, catchUp } = openPageClient(
    queryClient,
    () => isOpen,
    () => true,
  );
  const weigh = (kilos: number) =>
    act(async () => {
      queryClient.setQueryData(WEIGHT.queryKey, kilos);
      await new Promise((resolve) => setTimeout(resolve, 10));
    });
  render(
    <QueryClientContext value={client}>
      <Weight name="card" />
      <GoesOn>
        <Weight name="workout" />
      </GoesOn>
    </QueryClientContext>,
  );
  await weigh(70);
  isOpen = false;
  drawn.length = 0;
  for (const kilos of [71, 72]) await weigh(kilos);
  expect(drawn).toEqual(['workout 71', 'workout 72']);
  isOpen = true;
  act(catchUp);
  expect(drawn.slice(2)).toEqual(['card 72']);
});
