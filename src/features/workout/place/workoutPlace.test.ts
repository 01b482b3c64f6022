import type { SetLog } from '../../../api/training/workoutSessions';
import type { SessionExerciseItem } from '../sessionExercises';
import { emptyEntry } from '../sets/setEntry';
import {
  afterWorkingSetAt,
  atNextExercise,
  followingExercise,
  placeIn,
  type WorkoutPlace,
} from './workoutPlace';

/** Rows as `row:exercise`. */
const list = (...rows: string[]) =>
  rows.map((row) => {
    const [id, exercise] = row.split(':');
    return { id, exercise: { id: exercise } };
  }) as SessionExerciseItem[];

const typed = { weight: '62.5', reps: '8' };
const entry = { ...emptyEntry('press'), typed };
const place: WorkoutPlace = { index: 1, rowId: 'b', entry, rest: null, skipped: [] };

test.each([
  ['one was added before it', ['a:squat', 'x:plank', 'b:press'], 2, 'press', typed],
  ['one was removed before it', ['b:press', 'c:row'], 0, 'press', typed],
  ['a list from the plan got rows of its own', ['1:squat', '2:press'], 1, 'press', typed],
  ['it was swapped, and another moved', ['b:dip', 'a:squat'], 0, 'dip', null],
  ['it was removed', ['a:squat', 'c:row'], 1, 'row', null],
  ['it was removed as the last', ['a:squat'], 0, 'squat', null],
])('the place when %s', (_, rows, index, exerciseId, entered) => {
  const after = placeIn(place, list(...rows));
  expect(after).toMatchObject({ index, entry: { exerciseKey: exerciseId, typed: entered } });
  expect(placeIn(after, list(...rows))).toBe(after);
});

test('a superset leads to each of its exercises in turn, but not back to one that was skipped', () => {
  const rows = list('a:squat', 'b:press', 'c:row').map((row) => ({
    ...row,
    targetSets: 3,
    supersetGroup: 'A',
  }));
  const after = (skipped: string[]) => afterWorkingSetAt({ ...place, skipped }, rows, [], 5).rowId;
  expect([after([]), after(['c']), after(['a', 'c'])]).toEqual(['c', 'a', 'b']);
});

test('no rest begins where it would last 0 seconds, and a done exercise leads to the next that is not', () => {
  const rows = list('a:squat', 'b:press', 'c:row', 'd:dip').map((row, index) => ({
    ...row,
    targetSets: 1,
    restSeconds: index === 0 ? null : 0,
  }));
  const atFirst = { ...place, index: 0 };
  expect(afterWorkingSetAt(atFirst, rows, [], 5).rest).toEqual({ since: 5 });
  expect(atNextExercise({ ...atFirst, rest: { since: 5 } }, rows, 6).rest).toBeNull();
  expect(afterWorkingSetAt(place, rows, [], 5).rest).toBeNull();

  const done = [{ exerciseId: 'row', setNumber: 1, isWarmup: false }] as SetLog[];
  expect(followingExercise(rows, done, 1)?.id).toBe('d');
  expect(followingExercise(rows, done, 3)).toBeUndefined();
});
