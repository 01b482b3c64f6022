import type { Exercise } from '../../api/training/exercises';
import type { SetLog, WorkoutSession } from '../../api/training/workoutSessions';
import type { WorkoutDetail, WorkoutPhase } from '../../api/training/workouts';
import {
  buildSessionExerciseList,
  exerciseFields,
  type SessionExerciseItem,
  setsOfExercise,
} from './sessionExercises';
import { afterWorkingSet, groupMembers, nextFreeLetter, supersetLabel } from './supersets';
import { applySwaps, chosenSwaps, clearSwaps, holdingSwaps, keepSwapsFor, setSwap } from './swaps';

const exercise = (id: string) => ({ id, name: id }) as Exercise;
const planned = (id: string, phase: string, order: number) => ({
  id,
  phase: phase as WorkoutPhase,
  order,
  targetSets: 3,
  targetReps: 10,
  restSeconds: 45,
  coachNote: 'Slowly',
  exercise: exercise(`${id}-planned`),
});

test('a plan is worked through phase by phase, with the swaps of the member', () => {
  const exercises = [
    planned('press', 'main', 1),
    planned('walk', 'warmup', 2),
    planned('stretch', 'cooldown', 0),
    planned('squat', 'main', 0),
  ];
  const list = buildSessionExerciseList({ exercises } as WorkoutDetail, null, { squat: exercise('lunge') });
  expect(list.map(({ id }) => id)).toEqual(['walk', 'squat', 'press', 'stretch']);
  expect(list[2]?.coachInfo.note).toBe('Slowly');
  expect(list[1]).toMatchObject({
    exercise: { id: 'lunge' },
    // What the coach said about the squat says nothing about a lunge.
    coachInfo: { note: null },
    source: 'plan',
    sessionExerciseId: null,
    supersetGroup: null,
    restSeconds: null,
  });
});

test('an exercise that is held instead of a counted one gets a time', () => {
  const plank = { ...exercise('plank'), isTimed: true };
  expect(applySwaps([planned('squat', 'main', 0)], { squat: plank })).toMatchObject([
    { targetSets: 3, targetReps: 1, targetSeconds: 30 },
  ]);
});

test('a session that has rows is worked through as the server lists them', () => {
  const rows = [planned('s1', 'cooldown', 0), planned('s2', 'warmup', 0)].map((row) => ({
    ...row,
    exerciseId: row.exercise.id,
    supersetGroup: 'A',
  }));
  const session = { exercises: rows } as Partial<WorkoutSession> as WorkoutSession;
  const list = buildSessionExerciseList(null, session, { s1: exercise('lunge') });
  expect(list.map(({ sessionExerciseId, exercise }) => [sessionExerciseId, exercise.id])).toEqual([
    ['s1', 's1-planned'],
    ['s2', 's2-planned'],
  ]);
  expect(list[0]).toMatchObject({ supersetGroup: 'A', restSeconds: 45, targetRepsMax: null });
});

test('an exercise that a routine has twice keeps the sets of both places apart, from one workout to the next', () => {
  const exercises = ['r.squat', 'r.row', 'r.squat.2'].map((id, order) => ({
    ...planned(id, 'main', order),
    exercise: exercise(id.split('.')[1]!),
  }));
  const rows = exercises.map((row, index) => ({
    ...row,
    id: `s${index}`,
    workoutExerciseId: row.id,
    exerciseId: row.exercise.id,
  }));
  const plan = { exercises } as WorkoutDetail;
  const session = { exercises: rows as unknown[] } as WorkoutSession;
  for (const list of [
    buildSessionExerciseList(plan, null, {}),
    buildSessionExerciseList(plan, session, {}),
  ]) {
    const sets = list.map((item) => ({ ...exerciseFields(item), setNumber: 1 }) as SetLog);
    const older = { exerciseId: 'squat', setNumber: 2 } as SetLog;
    expect(list.map((item) => setsOfExercise([...sets, older], item))).toEqual([
      [sets[0], older],
      [sets[1]],
      [sets[2]],
    ]);
    expect(sets[1]).not.toHaveProperty('workoutExerciseId');
  }
});

test('a swap lasts until it is taken back, the plan changes, its workout is over or another member comes', async () => {
  const row = planned('squat', 'main', 0);
  const done = (rows = [row]) => applySwaps(rows, holdingSwaps(chosenSwaps('w1'), rows))[0]?.exercise.id;
  const swap = () => setSwap('w1', row, exercise('lunge'));
  await keepSwapsFor('asha');
  swap();
  expect(done()).toBe('lunge');
  expect(done([{ ...row, exercise: exercise('leg-raise') }])).toBe('leg-raise');
  setSwap('w1', row);
  expect(done()).toBe('squat-planned');

  swap();
  await keepSwapsFor('asha');
  expect(done()).toBe('lunge');
  await keepSwapsFor('ravi');
  expect(done()).toBe('squat-planned');
  swap();
  clearSwaps('w1');
  expect(done()).toBe('squat-planned');
});

describe('supersets', () => {
  const listOf = (...groups: (string | null)[]) =>
    groups.map((supersetGroup) => ({ supersetGroup, targetSets: 3 })) as SessionExerciseItem[];

  test('their exercises are numbered within the letter, and a new one takes the first free letter', () => {
    const list = listOf('A', null, 'B', 'B', 'D');
    expect(groupMembers(list, 3)).toEqual([2, 3]);
    expect(list.map((_, index) => supersetLabel(list, index))).toEqual(['A1', null, 'B1', 'B2', 'D1']);
    expect(nextFreeLetter(list)).toBe('C');
    expect(nextFreeLetter(listOf(...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'))).toBeNull();
  });

  test.each([
    ['the partner follows without a rest', 1, [0, 1, 0, 0], 3, false],
    ['after the round the first one follows with a rest', 3, [0, 1, 0, 1], 1, true],
    ['a partner that is done is left out', 1, [0, 2, 0, 3], 1, true],
    ['nothing is left', 3, [0, 3, 0, 3], 3, true],
    ['alone', 0, [1, 0, 0, 0], 0, true],
  ])('%s', (_, index, logged, nextIndex, rest) => {
    const list = listOf('B', 'A', null, 'A');
    expect(afterWorkingSet(list, index, (place) => logged[place] ?? 0)).toEqual({ nextIndex, rest });
  });
});
