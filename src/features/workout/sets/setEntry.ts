import type { SetInput, SetLog } from '../../../api/training/workoutSessions';
import { readDecimal, readWhole } from '../../../lib/typedNumbers';
import { fromUnit, isTimed, timeUnitFor } from '../exerciseTargets';
import { nextSetNumber } from '../queue/queuedSession';
import { exerciseFields, type ListedExercise, type SessionExerciseItem } from '../sessionExercises';
import type { WarmUpSet } from '../workoutMaths';

export type SetKind = 'normal' | 'drop' | 'failure';

/** Weight in kilograms, and repetitions or a time in the unit of the exercise, as they stand in the row. */
export type SetTexts = { weight: string; reps: string };

export type PlannedWarmUp = Omit<WarmUpSet, 'weightKg'> & { weightKg: number | null };

/** What the member has chosen for the next sets of an exercise, until they are logged. */
export type SetEntry = {
  /** Of which exercise of the workout. */
  exerciseKey: string | null;
  /** Null as long as the row proposes the numbers. */
  typed: SetTexts | null;
  rpe: number | null;
  kind: SetKind;
  warmUps: PlannedWarmUp[];
  /** The working weight that the warm-ups lead to. */
  warmUpBaseKg: number | null;
  extraSets: number;
};

export const emptyEntry = (exerciseKey: string | null): SetEntry => ({
  exerciseKey,
  typed: null,
  rpe: null,
  kind: 'normal',
  warmUps: [],
  warmUpBaseKg: null,
  extraSets: 0,
});

/** The entry once its working set is logged: the next one is proposed anew. */
export const afterLogging = (entry: SetEntry): SetEntry => ({
  ...entry,
  typed: null,
  rpe: null,
  kind: 'normal',
});

/** There is always one to do then, also where more are done than were planned. */
export const withOneMoreSet = (entry: SetEntry, targetSets: number, setsDone: number): SetEntry => ({
  ...entry,
  extraSets: Math.max(entry.extraSets, setsDone - targetSets) + 1,
});

/**
 * The numbers of a set about to be logged. A phone's digits have no sign, a computer's keyboard has: the server would
 * refuse what the row shows as logged.
 */
export const enteredWeight = (text: string): number | null => readDecimal(text.replace('-', ''));
export const enteredAmount = (text: string): number => Math.abs(readWhole(text));

type Item = ListedExercise & Pick<SessionExerciseItem, 'targetSeconds'>;

/** `logged`: all sets of the exercise in this session. */
export const workingSetInput = (
  item: Item,
  logged: SetLog[],
  { weight, reps }: SetTexts,
  { rpe, kind }: Pick<SetEntry, 'rpe' | 'kind'>,
): SetInput => {
  const amount = enteredAmount(reps);
  const weightKg = enteredWeight(weight);
  return {
    ...exerciseFields(item),
    setNumber: nextSetNumber(logged),
    ...(isTimed(item) ? { reps: 0, durationSeconds: fromUnit(amount, timeUnitFor(item)) } : { reps: amount }),
    ...(weightKg !== null && { weightKg }),
    ...(rpe !== null && { rpe }),
    ...(kind === 'drop' && { isDropSet: true }),
    ...(kind === 'failure' && { isFailure: true }),
  };
};

export const warmUpInput = (item: Item, logged: SetLog[], { weightKg, reps }: PlannedWarmUp): SetInput => ({
  ...exerciseFields(item),
  setNumber: nextSetNumber(logged),
  reps,
  ...(weightKg !== null && { weightKg }),
  isWarmup: true,
});
