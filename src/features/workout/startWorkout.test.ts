import { QueryClient } from '@tanstack/react-query';
import { type SentRequest, startFakeServer, stopFakeServer } from '../../api/http/fakeServer';
import type { Exercise } from '../../api/training/exercises';
import { workoutHistoryQuery } from '../../api/training/workoutHistory';
import { type WorkoutSession, workoutSessionQuery } from '../../api/training/workoutSessions';
import { startWorkout } from './startWorkout';
import { clearSwaps, setSwap } from './swaps';

const exercise = (id: string) => ({ id, name: id }) as Exercise;
const row = (id: string, exerciseId: string): Row => ({
  id: `${id}-row`,
  workoutExerciseId: id,
  exerciseId,
  exercise: exercise(exerciseId),
});

type Row = { id: string; workoutExerciseId: string; exerciseId: string; exercise: Exercise };

/** In place of what the plan has in that row. */
const swap = (id: string, chosen: string, planned = id) =>
  setSwap('w1', { id, exercise: { id: planned } }, exercise(chosen));

let rows: Row[];
let setLogs: { id: string; exerciseId: string; workoutExerciseId?: string; setNumber: number }[];
let refuse: (sent: SentRequest) => boolean;
let requests: SentRequest[];

beforeEach(() => {
  rows = ['squat', 'press', 'row'].map((id) => row(id, id));
  setLogs = [];
  refuse = () => false;
  requests = startFakeServer((sent) => {
    if (refuse(sent)) return [500, {}];
    if (sent.line === 'POST /workouts/w1/sessions') {
      return [200, { id: 's1', workoutId: 'w1', setLogs, exercises: rows }];
    }
    const rowId = sent.line.split('/').at(-1);
    const { exerciseId } = sent.body as { exerciseId: string };
    rows = rows.map((row) => (row.id === rowId ? { ...row, exerciseId } : row));
    return [200, { exercises: rows }];
  });
});
afterEach(() => {
  stopFakeServer();
  clearSwaps('w1');
});

const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
const doneExercises = () => rows.map(({ exerciseId }) => exerciseId);
const cachedExercises = () =>
  cache.getQueryData(workoutSessionQuery('s1').queryKey)?.exercises?.map(({ exerciseId }) => exerciseId);

test('the session takes over what was swapped, but for exercises that have sets', async () => {
  setLogs = [{ id: 'set', exerciseId: 'press', setNumber: 1 }];
  swap('squat', 'lunge');
  swap('press', 'dip');
  expect(await startWorkout(cache, 'w1')).toBe('s1');
  expect(doneExercises()).toEqual(['lunge', 'press', 'row']);
  expect(cachedExercises()).toEqual(doneExercises());
});

test('of an exercise that a routine has twice, the place without sets is still swapped', async () => {
  rows.push(row('second-press', 'press'));
  setLogs = [{ id: 'set', exerciseId: 'press', workoutExerciseId: 'press', setNumber: 1 }];
  swap('press', 'lunge');
  swap('second-press', 'dip', 'press');
  await startWorkout(cache, 'w1');
  expect(doneExercises()).toEqual(['squat', 'press', 'row', 'dip']);
});

test('a refused swap fails the start; the next one makes only what is missing', async () => {
  swap('squat', 'lunge');
  swap('row', 'pulldown');
  refuse = ({ line }) => line.endsWith('/row-row');
  await expect(startWorkout(cache, 'w1')).rejects.toThrow();
  refuse = () => false;
  requests.length = 0;
  await startWorkout(cache, 'w1');
  expect(doneExercises()).toEqual(['lunge', 'press', 'pulldown']);
  expect(requests).toHaveLength(2);
});

test('a choice made during the workout outlasts another start, until the member chooses anew', async () => {
  swap('squat', 'lunge');
  await startWorkout(cache, 'w1');
  rows[0]!.exerciseId = 'leg-press';
  await startWorkout(cache, 'w1');
  expect(doneExercises()[0]).toBe('leg-press');
  swap('squat', 'lunge');
  await startWorkout(cache, 'w1');
  expect(doneExercises()[0]).toBe('lunge');
});

test('a choice made while the one before is on its way is taken over by the next start', async () => {
  swap('squat', 'lunge');
  refuse = ({ line }) => {
    if (line.endsWith('/squat-row')) swap('squat', 'leg-press');
    return false;
  };
  await startWorkout(cache, 'w1');
  refuse = () => false;
  await startWorkout(cache, 'w1');
  expect(doneExercises()[0]).toBe('leg-press');
});

test('a swap for what the workout has come to hold is passed over', async () => {
  swap('squat', 'row');
  swap('press', 'dip');
  await startWorkout(cache, 'w1');
  expect(doneExercises()).toEqual(['squat', 'dip', 'row']);
});

test('a swap ends with what it replaced, whatever the phone still holds of the plan', async () => {
  cache.clear();
  swap('squat', 'lunge', 'barbell-squat');
  swap('press', 'dip');
  await startWorkout(cache, 'w1');
  await startWorkout(cache, 'w1');
  expect(doneExercises()).toEqual(['squat', 'dip', 'row']);
});

test('the saved history has the started workout, once', async () => {
  const { queryKey } = workoutHistoryQuery();
  cache.setQueryData(queryKey, [{ id: 's0' } as WorkoutSession]);
  await startWorkout(cache, 'w1');
  await startWorkout(cache, 'w1');
  expect(cache.getQueryData(queryKey)?.map(({ id }) => id)).toEqual(['s1', 's0']);
});

test('a set that was saved while the start was on its way stays on the screen', async () => {
  const { queryKey } = workoutSessionQuery('s1');
  const set = { id: 'set', exerciseId: 'press', setNumber: 1 };
  refuse = () => {
    cache.setQueryData(queryKey, { id: 's1', setLogs: [set] } as unknown as WorkoutSession);
    return false;
  };
  await startWorkout(cache, 'w1');
  expect(cache.getQueryData(queryKey)?.setLogs).toEqual([set]);
  expect(cache.getQueryState(queryKey)?.isInvalidated).toBe(true);
});
