import type { SetInput, SetLog } from '../../../api/training/workoutSessions';
import { displayToKg, kgToDisplay, type WeightUnit } from '../../../lib/measures/weight';
import { isTimed } from '../exerciseTargets';
import { nextSetNumber } from '../queue/queuedSession';
import {
  exerciseFields,
  exerciseKey,
  type ListedExercise,
  type SessionExerciseItem,
} from '../sessionExercises';
import { emptyEntry, enteredAmount, enteredWeight, type SetKind, type SetTexts } from '../sets/setEntry';
import { isStraightSet, setTable } from '../sets/setTable';

/** What is entered for the next set; the weight in the member's unit. Null where the proposed number stands. */
type TrackedSet = { [Number in keyof SetTexts]: string | null } & {
  kind: SetKind | 'warmup';
  rpe: number | null;
  note: string;
};

export const EMPTY_SET: TrackedSet = { weight: null, reps: null, kind: 'normal', rpe: null, note: '' };

/** What stands for the next set. A weight that the member has taken out doesn't come back by itself. */
export const afterSet = ({ weight }: TrackedSet): TrackedSet => ({
  ...EMPTY_SET,
  weight: weight?.trim() === '' ? '' : null,
});

export const weightText = (weightKg: number | null | undefined, unit: WeightUnit) =>
  typeof weightKg === 'number' ? String(kgToDisplay(weightKg, unit)) : '';

/**
 * As the table of the workout does. But this page counts repetitions also where a time is planned, and what the coach wants
 * stands right above the field: it comes before last time's weight.
 */
export const proposedSet = (item: SessionExerciseItem, sets: SetLog[], previousSets: SetLog[]) => {
  const { weight, reps } = setTable(item, sets, previousSets, emptyEntry(exerciseKey(item))).next;
  const target = sets.some(isStraightSet) ? null : item.coachInfo.targetWeightKg;
  return {
    weightKg: target ?? enteredWeight(weight),
    reps: isTimed(item) ? String(sets.at(-1)?.reps || '') : reps,
  };
};

/** The same weight in another unit: the member's own may become known late. */
export const inUnit = (entered: TrackedSet, from: WeightUnit, to: WeightUnit): TrackedSet => {
  const typed = enteredWeight(entered.weight ?? '');
  return from === to || typed === null
    ? entered
    : { ...entered, weight: weightText(displayToKg(typed, from), to) };
};

/** `logged`: all sets of the exercise in this session. */
export const trackedSetInput = (
  item: ListedExercise,
  logged: SetLog[],
  { weight, reps, kind, rpe, note }: TrackedSet,
  unit: WeightUnit,
  proposed: ReturnType<typeof proposedSet>,
): SetInput => {
  const typed = weight === null ? null : enteredWeight(weight);
  // 61.25 kg read 135 lb, which is 61.23 kg: a weight that nobody has touched must stay what it was.
  const isProposed = weight === null || weight === weightText(proposed.weightKg, unit);
  const weightKg = isProposed ? proposed.weightKg : typed && displayToKg(typed, unit);
  return {
    ...exerciseFields(item),
    setNumber: nextSetNumber(logged),
    reps: enteredAmount(reps ?? proposed.reps),
    ...(weightKg !== null && { weightKg }),
    ...(rpe !== null && { rpe }),
    ...(kind === 'warmup' && { isWarmup: true }),
    ...(kind === 'drop' && { isDropSet: true }),
    ...(kind === 'failure' && { isFailure: true }),
    ...(note.trim() && { note: note.trim() }),
  };
};
