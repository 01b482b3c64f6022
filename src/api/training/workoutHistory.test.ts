import { dehydrate, hydrate, type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { persistQueryClientRestore, persistQueryClientSave } from '@tanstack/react-query-persist-client';
import { renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { createSeededRandom } from '../../lib/seededRandom';
import { resetAppState, setAppPhase } from '../../platform/appState.fake';
import { forgetActivity, pastActivitiesQuery } from '../activity/activities';
import { clearPersistedCache, persistOptions, queryClient } from '../cache/queryClient';
import { later, startFakeServer, stopFakeServer } from '../http/fakeServer';
import { createTestCache } from '../http/testCache';
import { changeHistory, keepRecentWorkouts, useRecentWorkouts, workoutHistoryQuery } from './workoutHistory';
import type { WorkoutSession } from './workoutSessions';

afterEach(stopFakeServer);

const ask = (client: QueryClient) => client.fetchQuery({ ...workoutHistoryQuery(), staleTime: 0 });

test('the history is sent again only when it has changed', async () => {
  let items = [{ id: 's1', totalSets: 3 }];
  const requests = startFakeServer(({ headers }) => {
    const etag = `W/"${JSON.stringify(items)}"`;
    return headers['if-none-match'] === etag ? [304] : [200, { items }, { etag }];
  });
  const client = createTestCache();

  const first = await ask(client);
  expect(await ask(client)).toBe(first);

  items = [{ id: 's2', totalSets: 1 }, ...items];
  expect(await ask(client)).toEqual(items);
  const second = await ask(client);
  expect(second).toEqual(items);

  // What the app changed itself isn't what the server sent, which is still known.
  client.setQueryData(workoutHistoryQuery().queryKey, (known) => known?.slice(1));
  expect(await ask(client)).toEqual(items);
  const tags = requests.map(({ headers }) => headers['if-none-match']?.length ?? 0);
  expect(tags.map(Boolean)).toEqual([false, true, true, true, true]);
});

test('nor is it sent again after the app was closed', async () => {
  const items = [{ id: 's1' }, { id: 's2' }];
  const requests = startFakeServer(({ headers }) =>
    headers['if-none-match'] ? [304] : [200, { items }, { etag: '"1"' }],
  );
  const before = createTestCache();
  await ask(before);
  const saved = dehydrate(before, persistOptions.dehydrateOptions);
  expect(dehydrate(before, persistOptions.dehydrateOptions).queries[0]?.state.data).toBe(
    saved.queries[0]?.state.data,
  );

  const after = createTestCache();
  hydrate(after, JSON.parse(JSON.stringify(saved)), persistOptions.hydrateOptions);
  expect(after.getQueryData(workoutHistoryQuery().queryKey)).toEqual(items);
  expect(await ask(after)).toEqual(items);
  expect(requests.map(({ headers }) => headers['if-none-match'])).toEqual([undefined, '"1"']);
});

test.each([1, 2, 3, 4, 5, 6])(
  'the phone holds what the server has, though only changes are sent (schedule %i)',
  async (seed) => {
    const { below, happens } = createSeededRandom(seed);
    let [place, whole] = [0, 0];
    /** Newest first, each with its place in the order of changes. */
    let stored: { place: number; session: WorkoutSession }[] = [];
    const sessions = () => stored.map(({ session }) => session);
    const change = () => {
      const which = below(Math.max(stored.length, 1));
      const startedAt = new Date(Date.UTC(2026, 0, 1, place)).toISOString();
      place += 1;
      const session = { id: `s${place}`, status: 'in_progress', startedAt, totalSets: 0 } as WorkoutSession;
      if (!stored[which] || happens(0.4)) stored = [{ place, session }, ...stored];
      else if (happens(0.2)) stored = stored.filter((_, index) => index !== which);
      else {
        const former = stored[which].session;
        stored[which] = { place, session: { ...former, totalSets: former.totalSets + 1 } };
      }
    };
    startFakeServer(({ headers, line }) => {
      const etag = `W/"${place}.${stored.length}"`;
      const known = headers['if-none-match'];
      if (known === etag) return [304];
      const after = line.includes('only=changes') && Number(known?.match(/\d+/)?.[0]);
      if (!after) whole += 1;
      const items = after
        ? stored.filter((each) => each.place > after).map((each) => each.session)
        : sessions();
      return [200, after ? { items, total: stored.length } : { items }, { etag }];
    });
    const client = createTestCache();
    for (let step = 0; step < 200; step += 1) {
      for (let count = below(3); count > 0; count -= 1) change();
      if (happens(0.3)) {
        // This phone ends a workout, as the server has just heard.
        const [latest] = stored;
        if (latest?.session.status === 'in_progress') {
          place += 1;
          stored[0] = { place, session: end(latest.session) };
          changeHistory(client, (history) =>
            history.map((session) => (session.id === latest.session.id ? end(session) : session)),
          );
        }
      }
      expect(await ask(client)).toEqual(sessions());
    }
    expect(whole).toBeLessThan(60);
  },
);

const OLD = { id: 'old', status: 'completed', startedAt: '2020-03-04T08:00:00Z' } as WorkoutSession;
const begun = (id: string) =>
  ({ id, status: 'in_progress', startedAt: new Date().toISOString() }) as WorkoutSession;
const end = (session: WorkoutSession): WorkoutSession => ({ ...session, status: 'completed' });

test('a workout that begins while the server answers stays in the history', async () => {
  startFakeServer(() => [200, { items: [OLD] }, { etag: '"1"' }]);
  const client = createTestCache();
  await ask(client);
  const answer = later<[number]>();
  const requests = startFakeServer(() => answer.promise);
  const asked = ask(client);
  await waitFor(() => expect(requests).toHaveLength(1));
  changeHistory(client, (history) => [begun('new'), ...history]);
  answer.give([304]);
  await asked;
  const history = client.getQueryData(workoutHistoryQuery().queryKey);
  expect(history?.map(({ id }) => id)).toEqual(['new', 'old']);
});

describe('after a start', () => {
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(QueryClientProvider, { client: queryClient }, children);
  const statuses = (sessions: WorkoutSession[] | undefined) =>
    sessions?.map(({ id, status }) => [id, status]);
  const restart = async (meanwhile = () => {}) => {
    // Whoever puts the app aside has it saved at once.
    setAppPhase('background');
    await persistQueryClientSave({ ...persistOptions, queryClient });
    queryClient.clear();
    meanwhile();
    await persistQueryClientRestore({ ...persistOptions, queryClient });
  };
  let stopKeeping = () => {};
  beforeEach(() => {
    stopKeeping = keepRecentWorkouts(queryClient);
  });
  afterEach(async () => {
    jest.restoreAllMocks();
    stopKeeping();
    resetAppState();
    await clearPersistedCache();
  });

  test('the present is there at once, and the server is asked when the years before are read', async () => {
    const items = [begun('running'), OLD];
    const requests = startFakeServer(({ headers }) =>
      headers['if-none-match'] ? [304] : [200, { items }, { etag: '"1"' }],
    );
    await ask(queryClient);
    await restart();
    const { result } = renderHook(useRecentWorkouts, { wrapper });
    expect(statuses(result.current.data)).toEqual([['running', 'in_progress']]);
    expect(requests).toHaveLength(1);
    await waitFor(() =>
      expect(result.current).toMatchObject({ isPlaceholderData: false, isFetching: false }),
    );
    expect(requests.map(({ headers }) => headers['if-none-match'])).toEqual([undefined, '"1"']);
    expect(queryClient.getQueryData(workoutHistoryQuery().queryKey)).toEqual(items);
  });

  test('whoever deletes a run first sees in the history what another phone has recorded since', async () => {
    let items = [{ id: 'deleted' }, { id: 'old' }];
    startFakeServer(() => [200, { items }]);
    await queryClient.fetchQuery(pastActivitiesQuery());
    await restart();
    items = [{ id: 'new' }, { id: 'old' }];
    forgetActivity(queryClient, 'deleted');
    const { queryKey } = pastActivitiesQuery();
    await waitFor(() => expect(queryClient.getQueryData(queryKey)).toEqual([{ id: 'old' }]));
    expect(await queryClient.fetchQuery(pastActivitiesQuery())).toEqual(items);
  });

  test.each([
    ['closes the app during a workout', 0],
    ['opens it again after a month', 30],
  ])('whoever %s is not sent all others again', async (_what, days) => {
    const requests = startFakeServer(({ line, headers }) => {
      if (line.includes('since=')) return [200, { items: [] }];
      return headers['if-none-match'] ? [304] : [200, { items: [OLD] }, { etag: '"1"' }];
    });
    await ask(queryClient);
    changeHistory(queryClient, (history) => [begun('new'), ...history]);
    const now = Date.now();
    await restart(() => jest.spyOn(Date, 'now').mockReturnValue(now + days * 24 * 60 * 60_000));
    renderHook(useRecentWorkouts, { wrapper });
    const asked = () => requests.filter(({ line }) => !line.includes('since='));
    await waitFor(() =>
      expect(asked().map(({ headers }) => headers['if-none-match'])).toEqual([undefined, '"1"']),
    );
  });

  test('what begins and ends before the history is read belongs to it, also at the next start', async () => {
    startFakeServer(() => [200, { items: [begun('running'), OLD] }]);
    await ask(queryClient);
    await restart();
    startFakeServer(() => 'no answer');
    changeHistory(queryClient, (history) => [begun('new'), ...history.map(end)]);
    const now = [
      ['new', 'in_progress'],
      ['running', 'completed'],
    ];
    await restart();
    const { result } = renderHook(useRecentWorkouts, { wrapper });
    expect(statuses(result.current.data)).toEqual(now);
    await waitFor(() => expect(result.current.isPlaceholderData).toBe(false));
    expect(statuses(result.current.data)).toEqual(now);
    expect(statuses(queryClient.getQueryData(workoutHistoryQuery().queryKey))).toEqual([
      ...now,
      ['old', 'completed'],
    ]);
  });
});
