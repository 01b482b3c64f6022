import { QueryClient } from '@tanstack/react-query';
import { ApiRequestError } from '../../api/client';
import {
  type SetChange,
  type SetInput,
  type SetLog,
  type WorkoutSession,
  workoutSessionQuery,
} from '../../api/workoutSessions';
import { resetNetwork, setOnline } from '../../platform/network.fake';
import { createOfflineSets } from './createOfflineSets';
import { nextSetNumber, setLogsFor, withQueuedChanges } from './queuedSession';

/*
 * Random schedules of one phone and one server. The member logs, changes and deletes sets while requests and
 * the device's store finish in any order and with any outcome, and while the app is killed and opened again.
 */
const FIRST_SEED = Number(process.env.FIRST_SEED ?? 1);
const SCHEDULES = Number(process.env.SCHEDULES ?? 10_000);
const EVENTS = 25;
const SESSIONS = ['monday', 'tuesday'];

type Outcome = 'answered' | (typeof FAILURES)[number];
/** Something the phone waits for. */
type Open = { name: string; finish(outcome: Outcome): void; appKilled(): void };
/** What the member has asked for so far: sets in the order logged, each known by a note of its own. */
type Wishes = {
  sets: { sessionId: string; note: string; reps: number; weightKg: number | null }[];
  positions: Record<string, number>;
};

const FAILURES = ['not sent', 'answer lost', 'unavailable', 'signed out', 'refused'] as const;
const STATUS = { 'not sent': undefined, unavailable: 503, 'signed out': 401, refused: 422 };

const failed = (status?: number) =>
  new ApiRequestError(
    { method: 'GET', path: '', options: {} },
    status === undefined ? { code: 'ERR_NETWORK' } : { response: { status, data: null } },
  );

const randomFrom = (seed: number) => {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
};

const EMPTY_ROW = {
  weightKg: null,
  durationSeconds: null,
  rpe: null,
  note: null,
  isWarmup: false,
  isDropSet: false,
  isFailure: false,
  loggedAt: '',
};

/** Every set that arrives becomes a row of its own, at the end. */
const createServer = () => {
  const sessions = new Map<string, WorkoutSession>();
  const read = (id: string) =>
    sessions.get(id) ?? ({ id, setLogs: [] as SetLog[], currentExerciseIndex: 0 } as WorkoutSession);
  const write = (id: string, changes: Partial<WorkoutSession>) => {
    sessions.set(id, { ...read(id), ...changes });
  };
  const replaceRow = (id: string, setId: string, replacement: (row: SetLog) => SetLog[]) => {
    const rows = read(id).setLogs;
    if (!rows.some((row) => row.id === setId)) throw failed(404);
    write(id, { setLogs: rows.flatMap((row) => (row.id === setId ? replacement(row) : row)) });
  };
  let rowCount = 0;
  return {
    read,
    add: (id: string, input: SetInput): SetLog => {
      rowCount += 1;
      const row = { ...EMPTY_ROW, ...input, id: `row-${rowCount}` };
      write(id, { setLogs: [...read(id).setLogs, row] });
      return row;
    },
    edit: (id: string, setId: string, change: SetChange) =>
      replaceRow(id, setId, (row) => [{ ...row, ...change }]),
    remove: (id: string, setId: string) => replaceRow(id, setId, () => []),
    move: (id: string, currentExerciseIndex: number) => write(id, { currentExerciseIndex }),
  };
};

const client = new QueryClient({
  defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY, retry: false, networkMode: 'always' } },
});

/** Lets everything run that waits for neither the network nor the device nor a timer. */
const settle = () => new Promise<void>((resolve) => setImmediate(resolve));

/** Fails with the story that led to the fault. */
const play = async (seed: number) => {
  const random = randomFrom(seed);
  const chance = (probability: number) => random() < probability;
  const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)] as T;
  const story: string[] = [];
  const server = createServer();

  const cachedSession = (id: string) =>
    client.getQueryCache().get<WorkoutSession>(`["workoutSession","${id}"]`)?.state.data as WorkoutSession;
  const cache = (session: WorkoutSession) =>
    client.setQueryData(workoutSessionQuery(session.id).queryKey, session);
  for (const id of SESSIONS) cache(server.read(id));

  let open: Open[] = [];
  let wishes: Wishes = { sets: [], positions: {} };
  let refusals = 0;
  let alerts = 0;
  let noteCount = 0;

  const waitFor = (entry: Open) => {
    open.push(entry);
    return () => {
      open = open.filter((other) => other !== entry);
    };
  };

  const request = <T>(name: string, work: () => T, whenRefused?: () => void): Promise<T> =>
    new Promise((resolve, reject) => {
      let done: { value?: T; error?: unknown } | undefined;
      const perform = () => {
        try {
          done ??= { value: work() };
        } catch (error) {
          done = { error };
        }
        return done;
      };
      // The server may have done its work long before the answer arrives.
      if (chance(0.3)) perform();
      const entry: Open = {
        name,
        finish: (outcome) => {
          close();
          if (outcome === 'answered') {
            const { value, error } = perform();
            if (error) reject(error);
            else resolve(value as T);
          } else if (outcome === 'answer lost' || done) {
            perform();
            reject(failed());
          } else if (outcome === 'refused' && !whenRefused) {
            reject(failed(500));
          } else {
            if (outcome === 'refused') whenRefused?.();
            reject(failed(STATUS[outcome]));
          }
        },
        appKilled: () => {
          if (chance(0.5)) perform();
        },
      };
      const close = waitFor(entry);
    });

  // The device's store fails now and then, never three times in a row.
  let text: string | null = null;
  let storedWishes = wishes;
  let storeFailures = 0;
  const access = <T>(name: string, work: () => T): Promise<T> =>
    new Promise((resolve, reject) => {
      const entry: Open = {
        name,
        finish: (outcome) => {
          close();
          storeFailures = outcome === 'answered' || storeFailures === 2 ? 0 : storeFailures + 1;
          if (storeFailures > 0) reject(new Error('The store is busy'));
          else resolve(work());
        },
        appKilled: () => {
          if (chance(0.5)) work();
        },
      };
      const close = waitFor(entry);
    });
  let queueRead = false;
  const device = {
    get: () =>
      access('read', () => {
        queueRead = true;
        return text;
      }),
    set: (_: string, value: string) => {
      const asked = wishes;
      return access('store', () => {
        text = value;
        storedWishes = asked;
      });
    },
  };

  const launch = () => {
    queueRead = false;
    const app = createOfflineSets(device, {
      fetchSession: (id) => request('fetch', () => server.read(id)),
      postSet: (id, input) => {
        const refused = () => {
          const sets = wishes.sets.filter(({ note }) => note !== input.note);
          refusals += wishes.sets.length - sets.length;
          wishes = { ...wishes, sets };
        };
        return request(`post ${input.note}`, () => server.add(id, input), refused);
      },
      patchSet: (id, setId, change) => request(`edit ${setId}`, () => server.edit(id, setId, change)),
      deleteSet: (id, setId) => request(`delete ${setId}`, () => server.remove(id, setId)),
      patchProgress: (id, index) => request('move', () => server.move(id, index)),
    });
    const stop = app.startOfflineSets(client);
    app.setOfflineSetsUser('member');
    return { ...app, stop };
  };
  let app = launch();

  const shownSession = (id: string) => {
    const { items, quiet } = app.statusOf(id);
    return withQueuedChanges(cachedSession(id), items, quiet);
  };

  const log = (id: string) => {
    noteCount += 1;
    const note = `n${noteCount}`;
    const exerciseId = pick(['squat', 'row']);
    const setNumber = nextSetNumber(setLogsFor(shownSession(id).setLogs, exerciseId));
    const input = { exerciseId, setNumber, reps: pick([8, 10]), note, ...(chance(0.5) && { weightKg: 60 }) };
    wishes = {
      ...wishes,
      sets: [...wishes.sets, { sessionId: id, note, reps: input.reps, weightKg: input.weightKg ?? null }],
    };
    story.push(`log ${id} ${note}`);
    app.saveSet(id, input).catch(() => {
      alerts += 1;
    });
  };

  /** No set can be opened on the screen before the queue has been read. */
  const change = (id: string) => {
    if (!queueRead) return;
    const rows = shownSession(id).setLogs;
    if (rows.length === 0) return;
    const row = pick(rows);
    if (chance(0.5)) {
      story.push(`delete ${id} ${row.note} ${row.id}`);
      wishes = { ...wishes, sets: wishes.sets.filter(({ note }) => note !== row.note) };
      app.removeSet(id, row.id);
      return;
    }
    const edit = chance(0.5) ? { reps: pick([8, 10, 12]) } : { weightKg: pick([null, 60, 70]) };
    story.push(`edit ${id} ${row.note} ${row.id} ${JSON.stringify(edit)}`);
    wishes = {
      ...wishes,
      sets: wishes.sets.map((set) => (set.note === row.note ? { ...set, ...edit } : set)),
    };
    app.editSet(id, row.id, edit);
  };

  const move = (id: string) => {
    const position = pick([0, 1, 2, 3]);
    story.push(`move ${id} ${position}`);
    wishes = { ...wishes, positions: { ...wishes.positions, [id]: position } };
    app.saveProgress(id, position);
  };

  const kill = () => {
    story.push('kill');
    for (const entry of open) entry.appKilled();
    open = [];
    wishes = storedWishes;
    app.stop();
    jest.clearAllTimers();
    const cached = SESSIONS.map(cachedSession);
    client.clear();
    // The saved cache may be older than what the server has by now.
    for (const session of cached) cache(chance(0.5) ? session : server.read(session.id));
    app = launch();
  };

  const refetch = (id: string) => {
    story.push(`refetch ${id}`);
    const { queryKey } = workoutSessionQuery(id);
    client.fetchQuery({ queryKey, queryFn: () => request('view', () => server.read(id)) }).catch(() => {});
  };

  const fail = (claim: string) => {
    throw new Error([`seed ${seed}: ${claim}`, ...story].join('\n'));
  };
  /** Each set by its note, with the values that may have changed. */
  const written = (sets: { note: string | null; reps: number; weightKg: number | null }[]) =>
    sets.map(({ note, reps, weightKg }) => `${note}: ${reps} x ${weightKg}`);
  const wished = (id: string) => written(wishes.sets.filter(({ sessionId }) => sessionId === id));

  const told = () => alerts + app.statusOf().rejected.length - refusals;
  const finishOne = async (outcome: Outcome) => {
    const entry = pick(open);
    story.push(`${entry.name}: ${outcome}`);
    const toldBefore = told();
    entry.finish(outcome);
    await settle();
    if (entry.name !== 'read' && told() !== toldBefore) fail('a refusal is not told once');
  };

  await settle();
  for (let event = 0; event < EVENTS; event += 1) {
    const id = pick(SESSIONS);
    const dice = random();
    if (dice < 0.2) log(id);
    else if (dice < 0.35) change(id);
    else if (dice < 0.39) move(id);
    else if (dice < 0.42) refetch(id);
    else if (dice < 0.45) kill();
    else if (dice < 0.5) jest.runOnlyPendingTimers();
    else if (dice < 0.53) setOnline(chance(0.6));
    else if (open.length > 0) await finishOne(chance(0.7) ? 'answered' : pick(FAILURES));
    await settle();
    if (!queueRead) continue;
    const [seen, expected] = [written(shownSession(id).setLogs).sort().join(), wished(id).sort().join()];
    if (seen !== expected) fail(`the member sees ${seen} and not ${expected}`);
  }

  setOnline(true);
  const isBusy = () => !queueRead || open.length > 0 || app.statusOf().items.length > 0;
  for (let round = 0; round < 500 && isBusy(); round += 1) {
    if (open.length > 0) await finishOne('answered');
    else jest.runOnlyPendingTimers();
    app.syncNow();
    await settle();
  }
  for (const id of SESSIONS) {
    const { setLogs, currentExerciseIndex } = server.read(id);
    const [stored, expected] = [written(setLogs).join(), wished(id).join()];
    if (stored !== expected) fail(`the server has ${stored} and not ${expected}`);
    if (currentExerciseIndex !== (wishes.positions[id] ?? 0)) fail('the server has another position');
  }
  app.stop();
};

beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate'] }));
afterEach(() => {
  client.clear();
  resetNetwork();
  jest.useRealTimers();
});

test(`${SCHEDULES} schedules from seed ${FIRST_SEED}`, async () => {
  const faults: string[] = [];
  for (let seed = FIRST_SEED; seed < FIRST_SEED + SCHEDULES && faults.length < 3; seed += 1) {
    await play(seed).catch((fault) => faults.push(fault.message));
    client.clear();
    resetNetwork();
    jest.clearAllTimers();
  }
  expect(faults.join('\n\n')).toBe('');
}, 300_000);
