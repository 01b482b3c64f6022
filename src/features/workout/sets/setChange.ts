import type { SetChange, SetLog } from '../../../api/training/workoutSessions';
import { displayToKg, kgToDisplay, type WeightUnit } from '../../../lib/measures/weight';
import { readDecimal, readWhole } from '../../../lib/typedNumbers';

/** A logged set as the member edits it, in the unit of the member. */
export type EditedSet = { weight: string; amount: string };

export const isTimedSet = ({ durationSeconds }: SetLog): boolean => durationSeconds !== null;

export const editedTexts = (set: SetLog, unit: WeightUnit): EditedSet => ({
  weight: set.weightKg === null ? '' : String(kgToDisplay(set.weightKg, unit)),
  amount: String(set.durationSeconds ?? set.reps),
});

export type SetFault = 'repsError' | 'secondsError' | 'weightError';

/** What to change on the server, or what is wrong with the texts. */
export const setChange = (
  set: SetLog,
  { weight, amount }: EditedSet,
  unit: WeightUnit,
): SetChange | SetFault => {
  const timed = isTimedSet(set);
  const value = readWhole(amount);
  if (value < 1) return timed ? 'secondsError' : 'repsError';
  const counted = timed ? { durationSeconds: value } : { reps: value };

  // 61.25 kg read 135 lb, which is 61.23 kg: a weight that nobody has touched must stay what it was.
  if (weight === editedTexts(set, unit).weight) return { ...counted, weightKg: set.weightKg };
  if (!weight.trim()) return { ...counted, weightKg: null };
  const typed = readDecimal(weight);
  if (typed === null || typed < 0) return 'weightError';
  return { ...counted, weightKg: displayToKg(typed, unit) };
};
