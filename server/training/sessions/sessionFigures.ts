import type { SessionSummary, SetLog } from '../../../src/api/training/workoutSessions';
import type { WorkoutPhase } from '../../../src/api/training/workouts';
import { addDays, diffDays } from '../../../src/lib/dates/calendarDates';
import type { BestSet } from '../../store/workouts';

const PHASES: WorkoutPhase[] = ['warmup', 'main', 'cooldown'];

type Lifted = Pick<SetLog, 'weightKg' | 'reps' | 'isWarmup'>;

/** Without warm-ups. Weights have two decimals; the rest is what computers add to them. */
export const volumeOf = (sets: Lifted[]) =>
  Math.round(
    sets.reduce((sum, { weightKg, reps, isWarmup }) => sum + (isWarmup ? 0 : (weightKg ?? 0) * reps), 0) *
      100,
  ) / 100;

export const minutesBetween = (start: string, end: string) =>
  Math.max(0, Math.round((Date.parse(end) - Date.parse(start)) / 60_000));

/** Those in which something was done. Sets of an exercise that is no longer listed count as the main part. */
export const phasesOf = (
  sets: (Lifted & Pick<SetLog, 'exerciseId'>)[],
  exercises: { exerciseId: string; phase: WorkoutPhase }[],
): SessionSummary['phases'] => {
  const phases = new Map(exercises.map(({ exerciseId, phase }) => [exerciseId, phase]));
  return PHASES.flatMap((phase) => {
    const done = sets.filter(({ exerciseId }) => (phases.get(exerciseId) ?? 'main') === phase);
    return done.length ? [{ phase, sets: done.length, volumeKg: volumeOf(done) }] : [];
  });
};

/** More weight, or as much for more repetitions. */
const beats = (one: BestSet, other: BestSet) =>
  (one.weightKg ?? 0) - (other.weightKg ?? 0) || one.reps - other.reps;

/** Timed sets have no repetitions and can't be the best. */
export const bestOf = (sets: readonly BestSet[], exerciseId: string) =>
  sets
    .filter((set) => set.exerciseId === exerciseId && set.reps > 0)
    .reduce<BestSet | undefined>((best, set) => (best && beats(set, best) <= 0 ? best : set), undefined);

/**
 * At most one for each exercise, in the order of the session. The first time that an exercise is done is none: there
 * is nothing to compare it with.
 */
export const recordsIn = (sets: (BestSet & Pick<SetLog, 'isWarmup'>)[], earlier: BestSet[]): BestSet[] => {
  const working = sets.filter(({ isWarmup }) => !isWarmup);
  return [...new Set(working.map(({ exerciseId }) => exerciseId))].flatMap((id) => {
    const best = bestOf(working, id);
    const before = bestOf(earlier, id);
    if (!best || !before || beats(best, before) <= 0) return [];
    return [{ exerciseId: id, weightKg: best.weightKg, reps: best.reps }];
  });
};

/**
 * Days in a row, from the dates of completed sessions. Days of rest break nothing, nor does today, which still has time.
 */
export const streakOf = (
  dates: string[],
  today: string,
  restsOn: (date: string) => boolean = () => false,
): SessionSummary['trainingStreak'] => {
  const follows = (date: string, last: string | undefined) => {
    if (last === undefined) return false;
    for (let back = diffDays(date, last) - 1; back > 0; back -= 1) {
      if (!restsOn(addDays(date, -back))) return false;
    }
    return true;
  };
  const days = [...new Set(dates)].sort();
  let run = 0;
  let longest = 0;
  days.forEach((day, index) => {
    run = follows(day, days[index - 1]) ? run + 1 : 1;
    longest = Math.max(longest, run);
  });
  return { currentStreak: follows(today, days.at(-1)) ? run : 0, longestStreak: longest };
};
