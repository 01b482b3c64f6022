import { QueryClient } from '@tanstack/react-query';
import { type WorkoutSession, workoutSessionQuery } from '../../../api/training/workoutSessions';
import { createSeededRandom } from '../../../lib/seededRandom';
import { resetNetwork, setOnline } from '../../../platform/network.fake';
import { createOfflineSets } from './createOfflineSets';
import { createFakeSetServer } from './fakeSetServer';
import { nextSetNumber, setLogsFor, withQueuedChanges } from './queuedSession';
import { createUnreliableServices, FAILURES } from './unreliableServices';

/*
 * Random schedules of one phone and one server. The member logs, changes and deletes sets while requests and
 * the device's store finish in any order and with any outcome, while the app is killed and opened again, and
 * while another member, or none, is signed in.
 */
const FIRST_SEED = Number(process.env.FIRST_SEED ?? 1);
const SCHEDULES = Number(process.env.SCHEDULES ?? 10_000);
const EVENTS = Number(process.env.EVENTS ?? 20);
const SESSIONS = ['monday', 'tuesday'];

/** What the member has asked for so far: the sets in the order logged, each with a note of its own. */
type Wishes = {
  sets: { sessionId: string; note: string; reps: number; weightKg: number | null }[];
  positions: Record<string, number>;
};

/** Lets everything run that waits for neither the network nor the device nor a timer. */
const settle = () => new Promise<void>((resolve) => process.nextTick(resolve));

const written = (sets: { note: string | null; reps: number; weightKg: number | null }[]) =>
  sets.map(({ note, reps, weightKg }) => `${note}: ${reps} x ${weightKg}`);

const client = new QueryClient({
  defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY, retry: false, networkMode: 'always' } },
});
const cachedSession = (id: string) =>
  client.getQueryCache().get<WorkoutSession>(`["workoutSession","${id}"]`)?.state.data;

/** Fails with the story that led to the fault. */
const play = async (seed: number) => {
  const random = createSeededRandom(seed);
  const { happens, pick } = random;
  const story: string[] = [];
  const fail = (fault: string) => {
    throw new Error([`seed ${seed}: ${fault}`, ...story].join('\n'));
  };

  const server = createFakeSetServer();
  const { request, device, isIdle, finishOne, killApp } = createUnreliableServices(random);
  let wishes: Wishes = { sets: [], positions: {} };
  let storedWishes = wishes;
  let refusals = 0;
  let alerts = 0;
  let noteCount = 0;
  let queueRead = false;
  let isSignedIn = true;

  const launch = () => {
    queueRead = false;
    const store = device(
      () => {
        queueRead = true;
      },
      () => {
        const asked = wishes;
        return () => {
          storedWishes = asked;
        };
      },
    );
    const app = createOfflineSets(store, {
      fetchSession: (id) => request('fetch', () => server.read(id)),
      postSet: (id, input) => {
        const onRefused = () => {
          // Under another member's name a refusal says nothing about the set.
          if (!isSignedIn) return;
          const sets = wishes.sets.filter(({ note }) => note !== input.note);
          refusals += wishes.sets.length - sets.length;
          wishes = { ...wishes, sets };
        };
        return request(`post ${input.note}`, () => server.add(id, input), onRefused);
      },
      patchSet: (id, setId, change) => request(`edit ${setId}`, () => server.edit(id, setId, change)),
      deleteSet: (id, setId) => request(`delete ${setId}`, () => server.remove(id, setId)),
      patchProgress: (id, index) => request('move', () => server.move(id, index)),
    });
    const stop = app.startOfflineSets(client);
    app.setOfflineSetsUser('member');
    isSignedIn = true;
    return { ...app, stop };
  };

  // The cache takes most of the time. Without it the member always sees what the server has at that moment.
  const hasCache = seed % 3 === 0;
  const cache = (session: WorkoutSession) => {
    if (hasCache) client.setQueryData(workoutSessionQuery(session.id).queryKey, session);
  };
  for (const id of SESSIONS) cache(server.read(id));
  let app = launch();

  const shownRows = (id: string) => {
    const { items, quiet } = app.statusOf(id);
    return withQueuedChanges(cachedSession(id) ?? server.read(id), items, quiet).setLogs;
  };

  const log = (id: string) => {
    noteCount += 1;
    const note = `n${noteCount}`;
    const exerciseId = pick(['squat', 'squat', 'row']);
    const setNumber = nextSetNumber(setLogsFor(shownRows(id), exerciseId));
    story.push(`log ${id} ${note}`);
    wishes = { ...wishes, sets: [...wishes.sets, { sessionId: id, note, reps: 8, weightKg: null }] };
    app.saveSet(id, { exerciseId, setNumber, reps: 8, note }).catch(() => {
      alerts += 1;
    });
  };

  /** No set can be opened on the screen before the queue has been read. */
  const change = (id: string) => {
    const row = queueRead && pick(shownRows(id));
    if (!row) return;
    const { sets } = wishes;
    if (happens(0.5)) {
      story.push(`delete ${id} ${row.note} ${row.id}`);
      wishes = { ...wishes, sets: sets.filter(({ note }) => note !== row.note) };
      app.removeSet(id, row.id);
      return;
    }
    const edit = pick([{ reps: 8 }, { reps: 10 }, { weightKg: 60 }, { weightKg: null }]);
    story.push(`edit ${id} ${row.note} ${row.id} ${JSON.stringify(edit)}`);
    wishes = { ...wishes, sets: sets.map((set) => (set.note === row.note ? { ...set, ...edit } : set)) };
    app.editSet(id, row.id, edit);
  };

  const move = (id: string) => {
    const position = pick([0, 1, 2, 3]);
    story.push(`move ${id} ${position}`);
    wishes = { ...wishes, positions: { ...wishes.positions, [id]: position } };
    app.saveProgress(id, position);
  };

  const refetch = (id: string) => {
    if (!hasCache) return;
    story.push(`refetch ${id}`);
    const { queryKey } = workoutSessionQuery(id);
    client.fetchQuery({ queryKey, queryFn: () => request('view', () => server.read(id)) }).catch(() => {});
  };

  const restart = () => {
    story.push('restart');
    killApp();
    // What hadn't reached the device was never asked for, as far as anyone can know.
    wishes = storedWishes;
    app.stop();
    jest.clearAllTimers();
    const saved = SESSIONS.map(cachedSession);
    client.clear();
    for (const session of saved) {
      if (session) cache(happens(0.5) ? session : server.read(session.id));
    }
    app = launch();
  };

  const changeMember = () => {
    isSignedIn = !isSignedIn;
    story.push(isSignedIn ? 'sign in' : 'sign out');
    app.setOfflineSetsUser(isSignedIn ? 'member' : pick(['another member', null]));
  };

  const finish = async (outcome: Parameters<typeof finishOne>[0]) => {
    const told = () => alerts + app.statusOf().rejected.length - refusals;
    const before = told();
    const name = finishOne(outcome);
    story.push(`${name}: ${outcome}`);
    await settle();
    if (name?.startsWith('post') && told() !== before) fail('a refused set is not told of once');
  };

  await settle();
  for (let event = 0; event < EVENTS; event += 1) {
    const id = pick(SESSIONS);
    const dice = random.next();
    if (dice < 0.47 && !isIdle()) {
      await finish(happens(0.7) ? 'answered' : pick(isSignedIn ? FAILURES : ['refused']));
    } else {
      if (!isSignedIn && dice < 0.84) changeMember();
      else if (dice < 0.65) log(id);
      else if (dice < 0.8) change(id);
      else if (dice < 0.84) move(id);
      else if (dice < 0.88) refetch(id);
      else if (dice < 0.92) restart();
      else if (dice < 0.95) jest.runOnlyPendingTimers();
      else if (dice < 0.97) setOnline(happens(0.6));
      else changeMember();
      await settle();
    }
    if (!queueRead || !isSignedIn) continue;
    const seen = written(shownRows(id)).sort().join();
    const expected = written(wishes.sets.filter(({ sessionId }) => sessionId === id))
      .sort()
      .join();
    if (seen !== expected) fail(`the member sees ${seen} and not ${expected}`);
  }

  setOnline(true);
  if (!isSignedIn) changeMember();
  for (let round = 0; round < 500 && !(queueRead && isIdle() && !app.statusOf().items.length); round += 1) {
    if (isIdle()) {
      jest.runOnlyPendingTimers();
      app.syncNow();
      await settle();
    } else {
      await finish('answered');
    }
  }
  for (const id of SESSIONS) {
    const { setLogs, currentExerciseIndex } = server.read(id);
    const found = written(setLogs).join();
    const expected = written(wishes.sets.filter(({ sessionId }) => sessionId === id)).join();
    if (found !== expected) fail(`the server has ${found} and not ${expected}`);
    if (currentExerciseIndex !== (wishes.positions[id] ?? 0)) fail('the server has another position');
  }
  app.stop();
};

beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick'] }));
afterEach(() => jest.useRealTimers());

test(`every set is on the server once and in order after the schedules of seeds ${FIRST_SEED} to ${FIRST_SEED + SCHEDULES - 1}`, async () => {
  const faults: string[] = [];
  for (let seed = FIRST_SEED; seed < FIRST_SEED + SCHEDULES && faults.length < 3; seed += 1) {
    await play(seed).catch((fault) => faults.push(fault.message));
    client.clear();
    resetNetwork();
    jest.clearAllTimers();
  }
  expect(faults.join('\n\n')).toBe('');
}, 120_000);
