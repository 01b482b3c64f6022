import { QueryClientProvider } from '@tanstack/react-query';
import { persistQueryClientRestore, persistQueryClientSave } from '@tanstack/react-query-persist-client';
import { act, renderHook } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { clearPersistedCache, persistOptions, queryClient } from '../../api/cache/queryClient';
import { startFakeServer, stopFakeServer } from '../../api/http/fakeServer';
import {
  keepRecentWorkouts,
  useRecentWorkouts,
  workoutHistoryQuery,
} from '../../api/training/workoutHistory';
import type { WorkoutSession } from '../../api/training/workoutSessions';
import { createSeededRandom } from '../../lib/seededRandom';
import { resetAppState, setAppPhase } from '../../platform/appState.fake';
import { endCachedSession } from './sessionCache';
import { startWorkout } from './startWorkout';

const wrapper = ({ children }: PropsWithChildren) =>
  createElement(QueryClientProvider, { client: queryClient }, children);
const { queryKey } = workoutHistoryQuery();
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 2)));
const ENDED = { status: 'completed', completedAt: 'by the phone' } as const;

/** Gives workouts that have changed a later place, and sends only those to whoever knows the others. */
const createServer = () => {
  let place = 0;
  let stored: { place: number; session: WorkoutSession }[] = [];
  const sessions = () => stored.map(({ session }) => session);
  const change = (id: string, changes: Partial<WorkoutSession>) => {
    place += 1;
    stored = stored.map((each) =>
      each.session.id === id ? { place, session: { ...each.session, ...changes } } : each,
    );
  };
  return {
    sessions,
    change,
    begin: (): WorkoutSession => {
      place += 1;
      const startedAt = new Date(Date.now() - 1_000_000 + place).toISOString();
      const session = { id: `s${place}`, status: 'in_progress', startedAt, totalSets: 0 } as WorkoutSession;
      stored = [{ place, session }, ...stored];
      return session;
    },
    remove: (id: string) => {
      stored = stored.filter(({ session }) => session.id !== id);
    },
    answer: (line: string, known: string | undefined): [number, unknown?, Record<string, string>?] => {
      if (line.includes('since=')) return [200, { items: sessions() }];
      const etag = `W/"${place}.${stored.length}"`;
      if (known === etag) return [304];
      const after = line.includes('only=changes') && known ? Number(/\d+/.exec(known)?.[0]) : 0;
      const items = stored.filter((each) => each.place > after).map(({ session }) => session);
      return [200, after ? { items, total: stored.length } : { items }, { etag }];
    },
  };
};

let stopKeeping = () => {};
beforeEach(() => {
  stopKeeping = keepRecentWorkouts(queryClient);
});
afterEach(async () => {
  stopKeeping();
  resetAppState();
  await clearPersistedCache();
  stopFakeServer();
});

test.each(Array.from({ length: 12 }, (_, seed) => seed))(
  'a phone never loses a workout that it has begun or ended, and soon shows what the server has (schedule %i)',
  async (seed) => {
    const { happens, pick } = createSeededRandom(seed);
    const server = createServer();
    for (let count = 0; count < 3; count += 1) server.change(server.begin().id, ENDED);
    /** Answers that are under way, each as the server saw things when it was asked. */
    let underWay: (() => void)[] = [];
    const forgotten: (() => void)[] = [];
    let mayLose = true;
    startFakeServer(({ line, headers }) => {
      if (line.startsWith('POST')) {
        const session = server.begin();
        return [200, { ...session, exercises: [] }];
      }
      const answer = server.answer(line, headers['if-none-match']);
      const isLost = mayLose && happens(0.2);
      return new Promise((resolve) => {
        underWay.push(() => resolve(isLost ? 'no answer' : answer));
      });
    });

    let page = renderHook(useRecentWorkouts, { wrapper });
    /** What the member has seen begin and end here. */
    const running = new Set<string>();
    const over = new Set<string>();
    const steps = {
      otherPhoneBegins: () => server.begin(),
      otherPhoneLogs: () => {
        const session = pick(server.sessions());
        if (session) server.change(session.id, { totalSets: session.totalSets + 1 });
      },
      begins: async () => {
        running.add(await startWorkout(queryClient, 'w'));
      },
      ends: () => {
        const id = pick([...running]);
        if (!id) return;
        server.change(id, { ...ENDED, completedAt: 'by the server' });
        endCachedSession(queryClient, id, ENDED);
        void queryClient.invalidateQueries({ queryKey });
        running.delete(id);
        over.add(id);
      },
      asks: () => void queryClient.invalidateQueries({ queryKey }),
      hears: () => {
        const give = pick(underWay);
        underWay = underWay.filter((other) => other !== give);
        give?.();
      },
    };
    const startAnew = async () => {
      page.unmount();
      forgotten.push(...underWay);
      setAppPhase('background');
      await persistQueryClientSave({ ...persistOptions, queryClient });
      await settle();
      queryClient.clear();
      underWay = [];
      setAppPhase('active');
      await persistQueryClientRestore({ ...persistOptions, queryClient });
      page = renderHook(useRecentWorkouts, { wrapper });
    };
    const names = ['startsAnew', ...(Object.keys(steps) as (keyof typeof steps)[])] as const;
    const done: string[] = [];
    for (let count = 0; count < 60; count += 1) {
      const name = happens(0.4) ? 'hears' : pick(names)!;
      done.push(name);
      if (name === 'startsAnew') await startAnew();
      else await act(async () => steps[name]());
      await settle();
      const shown = new Map(page.result.current.data?.map(({ id, status }) => [id, status]));
      const wrong = {
        missing: page.result.current.data ? [...running].filter((id) => shown.get(id) !== 'in_progress') : [],
        back: [...over].filter((id) => shown.get(id) === 'in_progress'),
      };
      expect({ ...wrong, done }).toEqual({ missing: [], back: [], done });
    }
    mayLose = false;
    await act(async () => steps.asks());
    do {
      for (const give of underWay) give();
      underWay = [];
      await settle();
    } while (queryClient.isFetching({ queryKey }));
    expect(queryClient.getQueryData(queryKey)).toEqual(server.sessions());
    // Nobody waits for them, but the requests do.
    page.unmount();
    for (const give of forgotten) give();
  },
);
