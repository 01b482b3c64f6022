import type { SetLog, WorkoutSession } from '../../../api/training/workoutSessions';
import { translate } from '../../../i18n/translate';
import { kgToDisplay, type WeightUnit } from '../../../lib/measures/weight';
import { loggedTime } from '../exerciseTargets';
import { isStraightSet } from '../sets/setTable';

type PastSession = Pick<WorkoutSession, 'startedAt' | 'completedAt'> & { setLogs?: SetLog[] | null };

const endOf = ({ completedAt, startedAt }: PastSession) => completedAt ?? startedAt ?? '';

/** Repetitions or, for a set that was held for a time, its seconds. */
const amountOf = ({ reps, durationSeconds }: SetLog) => reps || (durationSeconds ?? 0);

const moreWork = (a: SetLog, b: SetLog) => (a.weightKg ?? 0) - (b.weightKg ?? 0) || amountOf(a) - amountOf(b);

/** The best working set of the last session in which the member did this exercise, as in 62.5 kg × 8. */
export const lastLoadFor = (
  sessions: readonly PastSession[],
  exerciseId: string,
  unit: WeightUnit = 'kg',
): string | null => {
  const newestFirst = [...sessions].sort((a, b) => (endOf(a) < endOf(b) ? 1 : endOf(a) > endOf(b) ? -1 : 0));
  for (const { setLogs } of newestFirst) {
    const sets = (setLogs ?? []).filter((set) => set.exerciseId === exerciseId && isStraightSet(set));
    const [first, ...others] = sets;
    if (!first) continue;
    const best = others.reduce((most, set) => (moreWork(set, most) > 0 ? set : most), first);
    const time = loggedTime(best, translate);
    if (!best.weightKg) return time ?? translate('ui.lib.lastLoad.reps', { count: best.reps });
    return `${kgToDisplay(best.weightKg, unit)} ${unit} × ${time ?? best.reps}`;
  }
  return null;
};
