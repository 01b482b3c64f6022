import { dehydrate, hydrate, QueryClient } from '@tanstack/react-query';
import { DAY_MS } from '../../lib/dates/calendarDates';
import { resetAppState, setAppPhase } from '../../platform/appState.fake';
import type { KeyValueStore } from '../../platform/keyValueStore';
import { createCachePersister } from './cachePersister';

const KEY = 'cache';

/** A store that notes what is written and dies, as the app may, after a number of changes. */
const storeOver = (entries: Map<string, string>, changesLeft = Number.POSITIVE_INFINITY) => {
  const written: [key: string, length: number][] = [];
  let left = changesLeft;
  const change = (apply: () => void) => {
    if (left <= 0) throw new Error('The app is gone');
    left -= 1;
    apply();
  };
  const store: KeyValueStore = {
    get: async (key) => entries.get(key) ?? null,
    set: async (key, value) =>
      change(() => {
        written.push([key, value.length]);
        entries.set(key, value);
      }),
    remove: async (...keys) =>
      change(() => {
        for (const key of keys) entries.delete(key);
      }),
    keys: async () => [...entries.keys()],
  };
  return { store, written };
};

/** Of the history, which is left for later, a start reads nothing. */
const persisterOver = (store: KeyValueStore) => createCachePersister(store, KEY, ['workoutHistory']);

const WORKOUTS = Array.from({ length: 120 }, (_, id) => ({ id, sets: [{ note: `"]},${id}` }] }));

const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
const snapshot = () => ({ timestamp: Date.now(), buster: 'v2', clientState: dehydrate(cache) });
const restored = async (entries: Map<string, string>) => {
  const persister = persisterOver(storeOver(entries).store);
  const client = await persister.restoreClient();
  const queries = client?.clientState.queries;
  await persister.restoreRest((query) => queries?.push(query));
  return queries && Object.fromEntries(queries.map((query) => [query.queryHash, query.state.data]));
};

beforeEach(() => {
  jest.useFakeTimers();
  cache.clear();
});
afterEach(() => {
  resetAppState();
  jest.useRealTimers();
});

const second = () => jest.advanceTimersByTimeAsync(1000);

test('a long text comes back whole from pieces that a phone can read', async () => {
  const entries = new Map<string, string>();
  const { store, written } = storeOver(entries);
  // Every second cut would fall inside a pair.
  const steps = `a${'🧘'.repeat(350_000)}`;
  cache.setQueryData(['recipes'], steps);
  persisterOver(store).persistClient(snapshot());
  await second();
  expect(Math.max(...written.map(([, length]) => length))).toBeLessThan(600_000);
  expect([...entries.values()].every((text) => Buffer.from(text).toString() === text)).toBe(true);
  expect((await restored(entries))?.['["recipes"]']).toBe(steps);
});

test('lists of any length come back whole', async () => {
  const entries = new Map<string, string>();
  cache.setQueryData(['workoutHistory'], WORKOUTS);
  cache.setQueryData(['workoutHistory', 'none'], []);
  persisterOver(storeOver(entries).store).persistClient(snapshot());
  await second();
  expect(await restored(entries)).toEqual({
    '["workoutHistory"]': WORKOUTS,
    '["workoutHistory","none"]': [],
  });
});

test('a new workout writes neither the years before again nor a piece for ever', async () => {
  const entries = new Map<string, string>();
  const { store, written } = storeOver(entries);
  const persister = persisterOver(store);
  // As in the app: workouts that have moved down the list stay the same objects.
  cache.setQueryDefaults(['workoutHistory'], { structuralSharing: false });
  let history = Array.from({ length: 120 }, (_, id) => ({ id, note: 'x'.repeat(5000) }));
  const save = async () => {
    cache.setQueryData(['workoutHistory'], history);
    persister.persistClient(snapshot());
    await second();
  };
  await save();
  written.length = 0;
  for (let id = 120; id < 160; id += 1) {
    history = [{ id, note: 'x'.repeat(3000) }, ...history];
    await save();
  }
  expect(Math.max(...written.map(([, length]) => length))).toBeLessThan(50_000);
  expect(entries.size).toBeLessThan(12);
  expect((await restored(entries))?.['["workoutHistory"]']).toEqual(history);
});

test('a burst of changes is one write, of the changed family only, also after a restart', async () => {
  const entries = new Map<string, string>();
  const first = persisterOver(storeOver(entries).store);
  cache.setQueryData(['exercises'], 'x'.repeat(5000));
  cache.setQueryData(['waterLogs'], 1);
  first.persistClient(snapshot());
  await second();

  const { store, written } = storeOver(entries);
  const next = persisterOver(store);
  const client = await next.restoreClient();
  cache.clear();
  hydrate(cache, client!.clientState);
  expect(cache.getQueryState(['waterLogs'])).toMatchObject({ isInvalidated: true });
  for (const glasses of [2, 3]) {
    cache.setQueryData(['waterLogs'], glasses);
    next.persistClient(snapshot());
  }
  await second();
  expect(written).toHaveLength(2);
  expect(Math.max(...written.map(([, length]) => length))).toBeLessThan(5000);
  expect(await restored(entries)).toEqual({ '["exercises"]': 'x'.repeat(5000), '["waterLogs"]': 3 });
  expect(entries.size).toBe(3);
});

test('a copy that is saved every day lets go of workouts older than a month, but not of the plan without a network', async () => {
  const entries = new Map<string, string>();
  const answered = (key: unknown[], days: number) =>
    cache.setQueryData(key, 'answer', { updatedAt: Date.now() - days * DAY_MS });
  for (const days of [1, 29, 32]) answered(['workoutSession', days], days);
  answered(['plans'], 40);
  persisterOver(storeOver(entries).store).persistClient(snapshot());
  await second();
  expect(Object.keys((await restored(entries)) ?? {})).toEqual([
    '["workoutSession",1]',
    '["workoutSession",29]',
    '["plans"]',
  ]);
});

test('an app that is put aside saves at once, as it may never come back', async () => {
  const entries = new Map<string, string>();
  const persister = persisterOver(storeOver(entries).store);
  const save = (glasses: number) => {
    cache.setQueryData(['waterLogs'], glasses);
    persister.persistClient(snapshot());
  };
  save(1);
  setAppPhase('background');
  await jest.advanceTimersByTimeAsync(0);
  expect(await restored(entries)).toEqual({ '["waterLogs"]': 1 });
  // An answer that was still on its way.
  save(2);
  await jest.advanceTimersByTimeAsync(0);
  expect(await restored(entries)).toEqual({ '["waterLogs"]': 2 });
});

test('whenever the app dies during a write, the next start finds the old copy or the new one', async () => {
  const plan = (name: string) => ({ '["plans"]': name.repeat(400_000), '["mealLogs"]': name });
  const save = async (name: string, entries: Map<string, string>, changes?: number) => {
    const persister = persisterOver(storeOver(entries, changes).store);
    await persister.restoreClient();
    cache.clear();
    // Only the first app has it in memory.
    if (entries.size === 0) cache.setQueryData(['workoutHistory'], WORKOUTS);
    for (const [key, data] of Object.entries(plan(name))) cache.setQueryData(JSON.parse(key), data);
    persister.persistClient(snapshot());
    await second();
  };
  const outcomes = [];
  for (let changes = 0; changes <= 5; changes++) {
    const entries = new Map<string, string>();
    await save('a', entries);
    await save('b', entries, changes);
    const found = await restored(entries);
    outcomes.push(found?.['["mealLogs"]']);
    expect(found).toEqual({ ...plan(String(found?.['["mealLogs"]'])), '["workoutHistory"]': WORKOUTS });
    // What the dead write left behind goes with the next one.
    await save('c', entries);
    expect(entries.size).toBe(6);
  }
  expect(outcomes).toEqual(['a', 'a', 'a', 'a', 'b', 'b']);
});

test('a missing piece costs its own family only, and an unreadable index all of them', async () => {
  const entries = new Map<string, string>();
  cache.setQueryData(['plans'], 1);
  cache.setQueryData(['recipes'], 2);
  persisterOver(storeOver(entries).store).persistClient(snapshot());
  await second();
  entries.delete([...entries.keys()].find((key) => key !== KEY) ?? '');
  expect(await restored(entries)).toEqual({ '["recipes"]': 2 });
  entries.set(KEY, '{"clientState":');
  expect(await restored(entries)).toBeUndefined();
  persisterOver(storeOver(entries).store).persistClient(snapshot());
  await second();
  expect(await restored(entries)).toEqual({ '["plans"]': 1, '["recipes"]': 2 });
});

/** A page that has read what a start needs, and no history. */
const openPage = async (entries: Map<string, string>) => {
  const page = new QueryClient({
    defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY, structuralSharing: false } },
  });
  const { store, written } = storeOver(entries);
  const persister = persisterOver(store);
  const client = await persister.restoreClient();
  if (client) hydrate(page, client.clientState);
  const save = async (name: string, data: unknown) => {
    written.length = 0;
    page.setQueryData([name], data);
    persister.persistClient({ timestamp: Date.now(), buster: 'v2', clientState: dehydrate(page) });
    await second();
  };
  const readRest = () => persister.restoreRest((query) => hydrate(page, { queries: [query] }));
  return { page, persister, written, save, readRest };
};

test('pages that are open at the same time leave each other’s answers whole', async () => {
  const entries = new Map<string, string>();
  const { save: saveFirst } = await openPage(entries);
  await saveFirst('plans', 'old');
  await saveFirst('recipes', 'old');
  const { save: saveSecond } = await openPage(entries);
  await saveSecond('plans', 'new');
  await saveFirst('recipes', 'new');
  expect(await restored(entries)).toEqual({ '["plans"]': 'old', '["recipes"]': 'new' });
  expect(entries.size).toBe(3);

  // The member signs out on one of them, and the next one signs in.
  await persisterOver(storeOver(entries).store).removeClient();
  await saveFirst('recipes', 'newer');
  expect(entries.size).toBe(0);
  const { save: saveNext } = await openPage(entries);
  await saveNext('plans', 'of the next member');
  await saveSecond('recipes', 'newer');
  expect(await restored(entries)).toEqual({ '["plans"]': 'of the next member' });
});

test('pages that save in the same moment never take each other’s pieces for their own', async () => {
  const entries = new Map<string, string>();
  const [first, other] = [await openPage(entries), await openPage(entries)];
  await Promise.all([first.save('recipes', 'of one page'), other.save('plans', 'of the other')]);
  await first.save('waterLogs', 1);
  expect(await restored(entries)).toEqual({ '["recipes"]': 'of one page', '["waterLogs"]': 1 });
});

test('a history that a page has not read yet stays, also when another page replaces it', async () => {
  const entries = new Map<string, string>();
  const first = await openPage(entries);
  await first.save('workoutHistory', WORKOUTS);
  const next = await openPage(entries);
  expect(next.page.getQueryData(['workoutHistory'])).toBeUndefined();
  await next.save('waterLogs', 1);
  await first.save('workoutHistory', WORKOUTS.slice(1));
  await next.save('waterLogs', 2);
  expect(await restored(entries)).toEqual({ '["workoutHistory"]': WORKOUTS.slice(1), '["waterLogs"]': 2 });

  await Promise.all([next.readRest(), next.readRest()]);
  expect(next.page.getQueryData(['workoutHistory'])).toEqual(WORKOUTS.slice(1));
  // The server confirms it, which gives it a new time; then a workout begins.
  const read = next.page.getQueryData<unknown[]>(['workoutHistory']) ?? [];
  for (const history of [read, [{ id: 'new' }, ...read]]) {
    await next.save('workoutHistory', history);
    expect(Math.max(...next.written.map(([, length]) => length))).toBeLessThan(500);
    expect(await restored(entries)).toEqual({ '["workoutHistory"]': history, '["waterLogs"]': 2 });
  }
});

test('nothing is handed over to the member who comes after a sign-out', async () => {
  const entries = new Map<string, string>();
  await (await openPage(entries)).save('workoutHistory', WORKOUTS);
  const { page, persister, readRest } = await openPage(entries);
  const read = readRest();
  await persister.removeClient();
  await read;
  expect(page.getQueryData(['workoutHistory'])).toBeUndefined();
  expect(entries.size).toBe(0);
});

test('a copy that an earlier version has saved is read', async () => {
  const entries = new Map<string, string>();
  cache.setQueryData(['workoutHistory'], WORKOUTS);
  cache.setQueryData(['waterLogs'], 1);
  const textOf = (family: string) =>
    JSON.stringify(dehydrate(cache).queries.filter(({ queryKey }) => queryKey[0] === family));
  const history = textOf('workoutHistory');
  entries.set('cache.1.1', history.slice(0, 1000));
  entries.set('cache.1.2', history.slice(1000));
  entries.set('cache.1.3', textOf('waterLogs'));
  const families = { workoutHistory: ['cache.1.1', 'cache.1.2'], waterLogs: ['cache.1.3'] };
  entries.set(KEY, JSON.stringify({ timestamp: 1, buster: 'v2', begunAt: 1, families }));

  const { page, save, readRest } = await openPage(entries);
  expect(page.getQueryData(['waterLogs'])).toBe(1);
  await save('waterLogs', 2);
  await readRest();
  expect(page.getQueryData(['workoutHistory'])).toEqual(WORKOUTS);
  await save('waterLogs', 3);
  expect(await restored(entries)).toEqual({ '["workoutHistory"]': WORKOUTS, '["waterLogs"]': 3 });
});

test('a start reads the copy that another page puts in the place of the one it was reading', async () => {
  const entries = new Map<string, string>();
  const { store } = storeOver(entries);
  const other = persisterOver(store);
  const save = async (plan: string) => {
    cache.setQueryData(['plans'], plan);
    other.persistClient(snapshot());
    await second();
  };
  await save('old');
  let isReplaced = false;
  const slow: KeyValueStore = {
    ...store,
    get: async (key) => {
      if (key !== KEY && !isReplaced) {
        isReplaced = true;
        await save('new');
      }
      return store.get(key);
    },
  };
  const client = await persisterOver(slow).restoreClient();
  expect(client?.clientState.queries.map(({ state }) => state.data)).toEqual(['new']);
});

test.each([
  ['waiting', 500],
  ['on its way', 1000],
])('a removal wins against a write that is %s', async (_state, milliseconds) => {
  const entries = new Map([['quvera.themeMode', 'dark']]);
  const { store } = storeOver(entries);
  const slow: KeyValueStore = {
    ...store,
    set: async (key, value) => {
      await new Promise((resolve) => setTimeout(resolve, 300));
      await store.set(key, value);
    },
  };
  const persister = persisterOver(slow);
  cache.setQueryData(['plans'], 'of the former member');
  persister.persistClient(snapshot());
  await jest.advanceTimersByTimeAsync(milliseconds);
  const removed = persister.removeClient();
  await jest.advanceTimersByTimeAsync(5000);
  await removed;
  expect([...entries.keys()]).toEqual(['quvera.themeMode']);
});
