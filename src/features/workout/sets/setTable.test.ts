import type { SetInput, SetLog } from '../../../api/training/workoutSessions';
import type { PendingSetLog } from '../queue/queuedSession';
import { setValues } from '../queue/setValues';
import type { SessionExerciseItem } from '../sessionExercises';
import { emptyEntry, type SetEntry, warmUpInput, withOneMoreSet, workingSetInput } from './setEntry';
import { setTable } from './setTable';

const squat = { id: 'squat', name: 'Squat', muscleGroup: 'Legs', equipment: 'Barbell' };
const item = (values: Partial<SessionExerciseItem> = {}) =>
  ({
    exercise: squat,
    targetSets: 3,
    targetReps: 10,
    targetSeconds: null,
    coachInfo: { fromCoach: false, targetWeightKg: null, note: null },
    ...values,
  }) as SessionExerciseItem;
const entry = (values: Partial<SetEntry> = {}) => ({ ...emptyEntry('squat'), ...values });

/** Numbered in the order given. */
const sets = (...inputs: Partial<SetInput>[]): SetLog[] =>
  inputs.map((input, index) => ({
    id: `set-${index + 1}`,
    loggedAt: '2026-05-04T12:00:00Z',
    ...setValues({ exerciseId: 'squat', setNumber: index + 1, reps: 8, ...input }),
  }));
const lastTime = sets({ weightKg: 60 }, { weightKg: 65, isDropSet: true }, { weightKg: 70, reps: 6 });

test('the next set proposes what was lifted last, here or else last time, else what the coach wants', () => {
  const next = (...[sessionSets, previousSets, row]: [SetLog[], SetLog[], SessionExerciseItem?]) =>
    setTable(row ?? item(), sessionSets, previousSets, entry()).next;
  expect(next([], lastTime)).toMatchObject({ number: 1, previous: '60 × 8', weight: '60', reps: '8' });
  expect(next(sets({ weightKg: 62.5 }), lastTime)).toMatchObject({
    number: 2,
    previous: '70 × 6',
    weight: '62.5',
    reps: '8',
  });
  // A weight that was left out once is found again nearby.
  expect(next(sets({ weightKg: 62.5 }, {}), lastTime).weight).toBe('62.5');
  expect(next(sets({}), sets({ weightKg: 60 }, {}, { weightKg: 70 }, { weightKg: 80 })).weight).toBe('60');
  const pullUp = item({ exercise: { ...squat, equipment: 'Bodyweight' } as SessionExerciseItem['exercise'] });
  expect(next(sets({ weightKg: 5 }, {}), lastTime, pullUp).weight).toBe('');
  const coached = item({ coachInfo: { fromCoach: true, targetWeightKg: 40, note: null } });
  expect(next([], [], coached)).toMatchObject({ previous: '—', weight: '40', reps: '10', canLog: true });
});

test('rows are labelled by kind, and only straight ones stand beside a set of last time', () => {
  const logged = sets(
    { weightKg: 40, isWarmup: true },
    { weightKg: 100 },
    { weightKg: 80, isDropSet: true },
    { reps: 12 },
  );
  const waiting: PendingSetLog = { ...logged[3]!, pending: true };
  const record = { exerciseId: 'squat', exerciseName: 'Squat', weightKg: null, reps: 12 };
  const view = setTable(item(), [waiting, ...logged.slice(0, 3)], lastTime, entry(), [record]);
  expect(view.rows.map((row) => [row.label, row.previous, row.weight, row.amount, row.isPending])).toEqual([
    ['W', '—', '40', '8', false],
    ['1', '60 × 8', '100', '8', false],
    ['D', '—', '80', '8', false],
    ['2', '70 × 6', '—', '12', true],
  ]);
  expect(view.rows.findIndex(({ isBest }) => isBest)).toBe(3);
});

test.each([
  ['none done', [], {}, 3, [2, 3]],
  ['one straight, one drop set done', [{}, { isDropSet: true }], {}, 1, []],
  ['a drop set about to be logged', [{}], { kind: 'drop' }, 2, [2, 3]],
  ['all done, one more wanted twice', [{}, {}, {}], { extraSets: 2 }, 2, [5]],
  ['more done than planned', [{}, {}, {}, {}], {}, 0, []],
] as const)('sets to do with %s', (_, done, chosen, setsToDo, later) => {
  const view = setTable(item(), sets(...done), [], entry(chosen));
  expect(view.setsToDo).toBe(setsToDo);
  expect(view.later.map(({ number }) => number)).toEqual(later);
});

test('one more set is one more to do, whatever was planned', () => {
  const setTargetAfter = (setsDone: number, extraSets: number) =>
    3 + withOneMoreSet(entry({ extraSets }), 3, setsDone).extraSets;
  expect(setTargetAfter(3, 0)).toBe(4);
  expect(setTargetAfter(3, 1)).toBe(5);
  expect(setTargetAfter(5, 0)).toBe(6);
});

test.each([
  [150, '3', 180],
  [45, '45', 45],
])('a set of %d seconds is shown as %s and logged as %d seconds', (targetSeconds, reps, durationSeconds) => {
  const timed = item({ targetSeconds });
  // Repetitions are no time.
  expect(setTable(timed, sets({ reps: 5 }), sets({}, { reps: 5 }), entry()).next.reps).toBe(reps);
  const { next, logged } = setTable(timed, [], [], entry());
  expect(next).toMatchObject({ weight: '', reps });
  expect(workingSetInput(timed, logged, next, entry())).toEqual({
    exerciseId: 'squat',
    setNumber: 1,
    reps: 0,
    durationSeconds,
  });
});

test('a set of no full minute is no proposal for an exercise of minutes', () => {
  const short = sets({ reps: 0, durationSeconds: 20 });
  const { next } = setTable(item({ targetSeconds: 150 }), short, short, entry());
  expect(next).toMatchObject({ reps: '3', canLog: true });
});

test('what is logged is what stands in the row, numbered after every set of the exercise', () => {
  const logged = sets({}, {}).map((set) => ({ ...set, setNumber: set.setNumber + 3 }));
  const typed = { weight: '-62,5', reps: '12' };
  expect(workingSetInput(item(), logged, typed, { rpe: 9, kind: 'failure' })).toEqual({
    exerciseId: 'squat',
    setNumber: 6,
    reps: 12,
    weightKg: 62.5,
    rpe: 9,
    isFailure: true,
  });
  expect(warmUpInput(item(), logged, { weightKg: 40, reps: 10 })).toEqual({
    exerciseId: 'squat',
    setNumber: 6,
    reps: 10,
    weightKg: 40,
    isWarmup: true,
  });
});
