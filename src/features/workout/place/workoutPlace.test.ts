import type { SessionExerciseItem } from '../sessionExercises';
import { emptyEntry } from '../sets/setEntry';
import { placeIn, type WorkoutPlace } from './workoutPlace';

/** Rows as `row:exercise`. */
const list = (...rows: string[]) =>
  rows.map((row) => {
    const [id, exercise] = row.split(':');
    return { id, exercise: { id: exercise } };
  }) as SessionExerciseItem[];

const typed = { weight: '62.5', reps: '8' };
const place: WorkoutPlace = { index: 1, rowId: 'b', entry: { ...emptyEntry('press'), typed }, rest: null };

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
