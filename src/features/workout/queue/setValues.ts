import type { SetChange, SetInput, SetLog } from '../../../api/training/workoutSessions';

/** What describes a set, be it an entry of the member or a stored row. */
type Described = Pick<SetInput, 'exerciseId' | 'workoutExerciseId' | 'setNumber' | 'reps'> &
  Omit<SetChange, 'note'> & { note?: string | null };

/** All values as a stored row has them: an empty one is null, a flag that isn't set is false. */
export const setValues = (set: Described): Omit<SetLog, 'id' | 'loggedAt'> => ({
  exerciseId: set.exerciseId,
  ...(set.workoutExerciseId && { workoutExerciseId: set.workoutExerciseId }),
  setNumber: set.setNumber,
  reps: set.reps,
  weightKg: set.weightKg ?? null,
  rpe: set.rpe ?? null,
  isWarmup: set.isWarmup ?? false,
  isDropSet: set.isDropSet ?? false,
  isFailure: set.isFailure ?? false,
  durationSeconds: set.durationSeconds ?? null,
  note: set.note || null,
});

const RECOGNISED_BY = [
  'exerciseId',
  'workoutExerciseId',
  'setNumber',
  'reps',
  'weightKg',
  'rpe',
  'isWarmup',
  'isDropSet',
  'isFailure',
] as const;

/** Whether the server's row is the set that was sent with this input. */
export const sameSet = (input: SetInput, row: SetLog): boolean => {
  const [sent, stored] = [setValues(input), setValues(row)];
  return RECOGNISED_BY.every((field) => sent[field] === stored[field]);
};

/** A caller may write an absent field as undefined; merged as it is, that would wipe out an earlier change. */
export const givenFields = (change: SetChange): SetChange =>
  Object.fromEntries(Object.entries(change).filter(([, value]) => value !== undefined));

export const applyToInput = (input: SetInput, change: SetChange): SetInput => {
  const fields = Object.entries({ ...input, ...givenFields(change) });
  return Object.fromEntries(
    fields.filter(([, value]) => value !== null && value !== '' && value !== false),
  ) as SetInput;
};

export const applyToRow = (row: SetLog, change: SetChange): SetLog => ({
  ...row,
  ...setValues({ ...row, ...change }),
});

/** The change that turns a stored `from` into `to`. */
export const inputChange = (from: Described, to: SetInput): SetChange => {
  const before = new Map<string, unknown>(Object.entries(setValues(from)));
  const changed = Object.entries(setValues(to)).filter(([field, value]) => value !== before.get(field));
  return Object.fromEntries(
    changed.map(([field, value]) => [field, field === 'note' ? (value ?? '') : value]),
  );
};
