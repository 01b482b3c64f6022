import type { TrainingAnalytics } from '../../src/api/training/analytics';
import { addDays, diffDays, mondayOf } from '../../src/lib/dates/calendarDates';
import { roundToTenths } from '../../src/lib/roundToTenths';
import { exerciseById } from '../content/exerciseCatalogue';
import type { BestSet, ExerciseWork } from '../store/workouts';

const DAYS = 7;
/** Those that the last seven days are held against. */
const WEEKS_BEFORE = 4;
const LOW_LOAD = 0.8;
const HIGH_LOAD = 1.3;

const sum = (figures: number[]) => figures.reduce((total, figure) => total + figure, 0);

/** In weeks of seven days up to a date: one that has just begun would look like a drop. */
const weekly = (work: ExerciseWork[], until: string, count: number, figure: 'sets' | 'volumeKg') => {
  const weeks = Array.from({ length: count }, () => 0);
  for (const each of work) {
    // Whoever has flown west may have trained tomorrow.
    const weeksAgo = Math.max(0, Math.floor(diffDays(until, each.startedOn) / DAYS));
    if (weeksAgo < count) weeks[weeksAgo]! += each[figure];
  }
  return weeks;
};

/**
 * Sets rather than kilograms, or training without weights would count for nothing. Weeks that began before the first
 * workout are left out: everybody who has just begun trains more than before.
 */
const loadStatus = (
  work: ExerciseWork[],
  firstDate: string | null,
  until: string,
): TrainingAnalytics['acwr'] => {
  const daysOfTraining = firstDate ? diffDays(until, firstDate) : 0;
  if (daysOfTraining < 2 * DAYS) return null;
  const [lastWeek, ...before] = weekly(work, until, 1 + WEEKS_BEFORE, 'sets') as [number, ...number[]];
  const counting = before.slice(0, Math.floor((daysOfTraining + 1) / DAYS) - 1);
  const usual = sum(counting) / counting.length;
  if (!usual) return null;
  if (lastWeek < LOW_LOAD * usual) return { status: 'low' };
  return { status: lastWeek > HIGH_LOAD * usual ? 'high' : 'optimal' };
};

/** Warming up, cooling down and drills train no muscle group; whoever does nothing else still sees what it was. */
const muscleShares = (work: ExerciseWork[]): TrainingAnalytics['muscleDistribution'] => {
  const working = work.filter(
    ({ phase, exerciseId }) => phase === 'main' && exerciseById.get(exerciseId)!.muscleGroup !== 'Mobility',
  );
  const counting = working.length ? working : work;
  const sets = new Map<string, number>();
  for (const each of counting) {
    const { muscleGroup } = exerciseById.get(each.exerciseId)!;
    sets.set(muscleGroup, (sets.get(muscleGroup) ?? 0) + each.sets);
  }
  const all = sum([...sets.values()]);
  return [...sets]
    .map(([muscleGroup, count]) => ({ muscleGroup, percent: roundToTenths((count / all) * 100) }))
    .sort((one, other) => other.percent - one.percent || one.muscleGroup.localeCompare(other.muscleGroup));
};

type History = {
  today: string;
  /** How many weeks the member looks back on. */
  count: number;
  /** As far back as `reachOf` says. */
  work: ExerciseWork[];
  /** The dates of completed sessions in the same time. */
  sessions: string[];
  firstDate: string | null;
  /** In the plan's present week. Whoever trains without it has completed what they did in the calendar's. */
  weekOfPlan: { planned: number; completed: number | null } | null;
  /** In a week. */
  trainingDays: number;
  heaviest: (BestSet & { loggedAt: string })[];
};

export const trainingFigures = (history: History): TrainingAnalytics => {
  const { today, count, work, sessions, firstDate, weekOfPlan, trainingDays, heaviest } = history;
  // A day on which the member has yet to train would make each week look lighter than it is.
  const until = sessions.some((date) => date >= today) ? today : addDays(today, -1);
  const from = addDays(until, 1 - count * DAYS);
  const inRange = work.filter(({ startedOn }) => startedOn >= from);
  const volumes = weekly(work, until, 2 * count, 'volumeKg');
  const [volume, before] = [sum(volumes.slice(0, count)), sum(volumes.slice(count))];
  // Whoever has begun in the weeks before has lifted more since in any case.
  const isNew = !firstDate || firstDate > addDays(from, -count * DAYS);
  const monday = mondayOf(today);
  const planned = weekOfPlan?.planned ?? trainingDays;
  const completed = weekOfPlan?.completed ?? sessions.filter((date) => date >= monday).length;
  return {
    totalSessions: sessions.filter((date) => date >= from).length,
    totalSets: sum(inRange.map(({ sets }) => sets)),
    volumeChangePercent: before && !isNew ? roundToTenths((volume / before - 1) * 100) : null,
    weeks: volumes
      .slice(0, count)
      .reverse()
      .map((volumeKg) => ({ volumeKg: roundToTenths(volumeKg) })),
    consistency: {
      percent: planned ? Math.min(100, Math.round((completed / planned) * 100)) : null,
      completedThisWeek: completed,
      plannedPerWeek: planned,
    },
    muscleDistribution: muscleShares(inRange),
    acwr: loadStatus(work, firstDate, until),
    personalRecords: heaviest.map(({ exerciseId, weightKg, reps, loggedAt }) => {
      const { name: exerciseName, muscleGroup } = exerciseById.get(exerciseId)!;
      return { exerciseId, exerciseName, muscleGroup, achievedAt: loggedAt, weightKg: weightKg!, reps };
    }),
  };
};

/** The first date that the figures of so many weeks need: of as many before them, or of the weeks for the load. */
export const reachOf = (today: string, count: number) =>
  addDays(today, -Math.max(2 * count, 1 + WEEKS_BEFORE) * DAYS);
