import { QueryClient, QueryObserver } from '@tanstack/react-query';
import { later, startFakeServer, stopFakeServer } from '../../api/http/fakeServer';
import { nextWorkoutQuery } from '../../api/training/plans';
import { workoutHistoryQuery } from '../../api/training/workoutHistory';
import {
  type SessionExercise,
  sessionSummaryQuery,
  type WorkoutSession,
  workoutSessionQuery,
} from '../../api/training/workoutSessions';
import { changeExercises, refreshSessions, updateCachedSession } from './sessionCache';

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
])('after changes of %j (open: %s) history and week are read again: %s', (changed, isOpen, isReadAgain) => {
  startFakeServer(() => [200, {}]);
  const cache = createCache();
  const keys = [workoutHistoryQuery().queryKey, nextWorkoutQuery().queryKey];
  for (const key of keys) cache.setQueryData<unknown>(key, []);
  const close = isOpen && new QueryObserver(cache, workoutSessionQuery('monday')).subscribe(() => {});
  refreshSessions(cache, changed);
  for (const key of keys) expect(cache.getQueryState(key)?.isInvalidated).toBe(isReadAgain);
  if (close) close();
});

test.each([
  ['is taken over', false, ['row']],
  ['is read again where a set came in between: it may have brought an exercise back', true, ['row', 'squat']],
])('a changed list %s', async (_, hasNewSet, expected) => {
  const rows = (...ids: string[]) => ids.map((id) => ({ id }) as SessionExercise);
  startFakeServer(() => [200, { exercises: rows('row', 'squat') }]);
  const cache = createCache();
  const query = workoutSessionQuery('monday');
  cache.setQueryData(query.queryKey, { exercises: rows('squat', 'row') } as WorkoutSession);
  const close = new QueryObserver(cache, { ...query, staleTime: 60_000 }).subscribe(() => {});
  await changeExercises(cache, 'monday', async () => {
    if (hasNewSet) updateCachedSession(cache, 'monday', (session) => ({ ...session }));
    return rows('row');
  });
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(cache.getQueryData(query.queryKey)?.exercises?.map(({ id }) => id)).toEqual(expected);
  close();
});

test('what a session is being read again for is still read when a change comes in between', async () => {
  startFakeServer(() => [200, { exercises: [{ id: 'added' }] }]);
  const cache = createCache();
  const query = workoutSessionQuery('monday');
  cache.setQueryData(query.queryKey, { currentExerciseIndex: 0 } as WorkoutSession);
  const close = new QueryObserver(cache, { ...query, staleTime: 60_000 }).subscribe(() => {});
  cache.invalidateQueries({ queryKey: query.queryKey });
  updateCachedSession(cache, 'monday', (session) => ({ ...session, currentExerciseIndex: 1 }));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(cache.getQueryData(query.queryKey)?.exercises).toEqual([{ id: 'added' }]);
  close();
});
