import { dateOfSession, type SetLog, type WorkoutSession } from '../../api/training/workoutSessions';
import { roundToHundredths } from '../../lib/roundToHundredths';
import { cameBackOn } from '../../lib/training/longBreak';
import { WARMUP_SCHEME } from '../../lib/training/warmUpScheme';

export type WarmUpSet = { weightKg: number; reps: number };

/** 62.5, 60 and 1.25: no more digits than it takes. */
export const formatWeight = (weight: number) => String(roundToHundredths(weight));

/** `reps` may also be a time in the unit shown. */
export const formatSetValues = (set?: { weightKg?: number | null; reps: number } | null) => {
  if (!set) return '—';
  const { weightKg, reps } = set;
  return typeof weightKg === 'number' ? `${formatWeight(weightKg)} × ${reps}` : `× ${reps}`;
};

export const isBarbell = (equipment: string) => /barbell|ez curl bar/i.test(equipment);

/** The smallest step between two weights that can be loaded. */
export const loadingStepKg = (equipment: string) => (isBarbell(equipment) ? 2.5 : 2);

/** Up to three lighter sets that lead to the working weight; fewer for a light one, none for none. */
export const warmUpSets = (workingKg: number, stepKg: number): WarmUpSet[] => {
  if (!(workingKg > 0 && stepKg > 0)) return [];
  const sets: WarmUpSet[] = [];
  for (const { pct, reps } of WARMUP_SCHEME) {
    const weightKg = roundToHundredths(Math.round((workingKg * pct) / stepKg) * stepKg);
    const isNew = sets.every((set) => set.weightKg !== weightKg);
    if (weightKg >= stepKg && weightKg < workingKg && isNew) sets.push({ weightKg, reps });
  }
  return sets;
};

/** One label a row: W, D and F for special sets, a running number for the others. */
export const setRowLabels = (
  rows: readonly Partial<Pick<SetLog, 'isWarmup' | 'isDropSet' | 'isFailure'>>[],
): string[] => {
  let number = 0;
  return rows.map(({ isWarmup, isDropSet, isFailure }) => {
    if (isWarmup) return 'W';
    if (isDropSet) return 'D';
    if (isFailure) return 'F';
    number += 1;
    return String(number);
  });
};

type PastSession = Pick<WorkoutSession, 'id' | 'workoutId' | 'status' | 'startedAt' | 'startedOn'>;

/** The session that shows what the member did last time. */
export const previousSessionId = (
  history: readonly Pick<PastSession, 'id' | 'workoutId' | 'status'>[] | null | undefined,
  workoutId: string,
  currentSessionId: string,
): string | undefined =>
  history?.find(
    (session) =>
      session.workoutId === workoutId && session.id !== currentSessionId && session.status === 'completed',
  )?.id;

/** Whether the member has had a long break since: the weights of that day are proposed, and too heavy by now. */
export const isBeforeBreak = (
  history: readonly PastSession[],
  previousId: string | undefined,
  today: string,
) => {
  const index = history.findIndex(({ id }) => id === previousId);
  const previous = history[index];
  if (!previous) return false;
  const since = history.slice(0, index).filter(({ status }) => status === 'completed');
  return cameBackOn(dateOfSession(previous), since.map(dateOfSession), today) !== undefined;
};
