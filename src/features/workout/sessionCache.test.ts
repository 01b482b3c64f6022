import { QueryClient, QueryObserver } from '@tanstack/react-query';
import { later, startFakeServer, stopFakeServer } from '../../api/http/fakeServer';
import { sessionSummaryQuery, workoutHistoryQuery, workoutSessionQuery } from '../../api/workoutSessions';
import { refreshSessions } from './sessionCache';

afterEach(stopFakeServer);

const createCache = () =>
  new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });

test.each([
  ['the sets', (cache: QueryClient) => cache.fetchQuery(workoutSessionQuery('monday'))],
  ['the records', (cache: QueryClient) => cache.fetchQuery(sessionSummaryQuery('monday'))],
])('%s that were first asked for before a change are asked for again', async (_, ask) => {
  const cache = createCache();
  const answers = [later<[number, unknown]>(), later<[number, unknown]>()];
  const requests = startFakeServer(() => answers[requests.length - 1]!.promise);
  ask(cache).catch(() => {});
  refreshSessions(cache, ['monday']);
  const answer = ask(cache);
  answers[0]!.give([200, { totalSets: 0 }]);
  answers[1]!.give([200, { totalSets: 1 }]);
  expect(await answer).toEqual({ totalSets: 1 });
});

test.each([
  [[], false, false],
  [['monday'], true, false],
  [['monday'], false, true],
])('after changes of %j (open: %s) the long history is read again: %s', (changed, isOpen, isReadAgain) => {
  startFakeServer(() => [200, {}]);
  const cache = createCache();
  const history = workoutHistoryQuery().queryKey;
  cache.setQueryData(history, []);
  const close = isOpen && new QueryObserver(cache, workoutSessionQuery('monday')).subscribe(() => {});
  refreshSessions(cache, changed);
  expect(cache.getQueryState(history)?.isInvalidated).toBe(isReadAgain);
  if (close) close();
});
