import type { SetInput, SetLog } from '../../../api/training/workoutSessions';
import { displayToKg, kgToDisplay, type WeightUnit } from '../../../lib/measures/weight';
import { nextSetNumber } from '../queue/queuedSession';
import { exerciseFields, type ListedExercise } from '../sessionExercises';
import { enteredAmount, enteredWeight, type SetKind, type SetTexts } from '../sets/setEntry';

/** What is entered for the next set; the weight in the member's unit. */
export type TrackedSet = SetTexts & {
  kind: SetKind | 'warmup';
  rpe: number | null;
  note: string;
};

export const EMPTY_SET: TrackedSet = { weight: '', reps: '', kind: 'normal', rpe: null, note: '' };

export const LONGEST_NOTE = 280;

export const weightText = (weightKg: number | null | undefined, unit: WeightUnit) =>
  typeof weightKg === 'number' ? String(kgToDisplay(weightKg, unit)) : '';

/** Fills what is empty from the last set or, before there is one, with the coach's weight. */
export const proposedSet = (
  entered: TrackedSet,
  last: SetLog | undefined,
  coachWeightKg: number | null,
  unit: WeightUnit,
): TrackedSet => ({
  ...entered,
  reps: entered.reps || (last && last.reps > 0 ? String(last.reps) : ''),
  weight: entered.weight || weightText(last ? last.weightKg : coachWeightKg, unit),
});

/** The same weight in another unit: the member's own may become known late. */
export const inUnit = (entered: TrackedSet, from: WeightUnit, to: WeightUnit): TrackedSet => {
  const typed = enteredWeight(entered.weight);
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
  coachWeightKg: number | null,
): SetInput => {
  const typed = enteredWeight(weight);
  const last = logged.at(-1);
  const proposed = last ? last.weightKg : coachWeightKg;
  // 61.25 kg read 135 lb, which is 61.23 kg: a weight that nobody has touched must stay what it was.
  const isSame = proposed !== null && weight === weightText(proposed, unit);
  return {
    ...exerciseFields(item),
    setNumber: nextSetNumber(logged),
    reps: enteredAmount(reps),
    ...(typed !== null && { weightKg: isSame ? proposed : displayToKg(typed, unit) }),
    ...(rpe !== null && { rpe }),
    ...(kind === 'warmup' && { isWarmup: true }),
    ...(kind === 'drop' && { isDropSet: true }),
    ...(kind === 'failure' && { isFailure: true }),
    ...(note.trim() && { note: note.trim() }),
  };
};
