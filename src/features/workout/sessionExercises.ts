import { type ExerciseCoachMarks, exerciseCoach } from '../../api/coaching/coachPlan';
import type { Exercise } from '../../api/training/exercises';
import type { SessionExercise, SetLog, WorkoutSession } from '../../api/training/workoutSessions';
import type { WorkoutDetail, WorkoutExercise, WorkoutPhase } from '../../api/training/workouts';
import { translate } from '../../i18n/translate';
import { rowOfSet } from '../../lib/training/rowOfSet';
import { type ExerciseTargets, targetsOf } from '../../lib/training/targetsOf';
import { setLogsFor } from './queue/queuedSession';
import { applySwaps, type Swaps } from './swaps';

/** An exercise of a running workout, from the session's own rows or, before it has any, from the plan. */
export type SessionExerciseItem = Required<ExerciseTargets> & {
  id: string;
  exercise: Exercise;
  phase: WorkoutPhase;
  order: number;
  /** Null for an exercise of the plan. */
  sessionExerciseId: string | null;
  supersetGroup: string | null;
  /** Null where the member's default rest applies. */
  restSeconds: number | null;
  source?: SessionExercise['source'];
  coachInfo: ExerciseCoachMarks;
  /** The rows of the plan with this exercise, its own one apart; only where there are several. */
  doubles?: { own: string; all: readonly string[] };
};

/** In the order in which they are done. */
export const PHASES: readonly WorkoutPhase[] = ['warmup', 'main', 'cooldown'];

/** A phase that isn't known has no place among the others: its exercises go by their order alone. */
export const sortExercisesByPhase = <Row extends Pick<WorkoutExercise, 'phase' | 'order'>>(
  exercises: readonly Row[],
): Row[] =>
  [...exercises].sort((a, b) => {
    const [rankA, rankB] = [PHASES.indexOf(a.phase), PHASES.indexOf(b.phase)];
    return (rankA >= 0 && rankB >= 0 && rankA - rankB) || a.order - b.order;
  });

export const phaseLabel = (phase?: string | null): string => {
  switch (phase) {
    case 'warmup':
      return translate('ui.lib.workoutExercises.warmUp');
    case 'cooldown':
      return translate('ui.lib.workoutExercises.cooldown');
    default:
      return translate('ui.lib.workoutExercises.strengthTraining');
  }
};

const fromSession = (row: SessionExercise): SessionExerciseItem => ({
  ...row,
  ...targetsOf(row),
  sessionExerciseId: row.id,
  restSeconds: row.restSeconds ?? null,
  coachInfo: exerciseCoach(row),
});

const fromPlan = (row: WorkoutExercise): SessionExerciseItem => ({
  ...row,
  ...targetsOf(row),
  sessionExerciseId: null,
  supersetGroup: null,
  restSeconds: null,
  source: 'plan',
  coachInfo: exerciseCoach(row),
});

const withDoubles = (items: SessionExerciseItem[], rowIds: readonly string[]): SessionExerciseItem[] => {
  const hasDoubles = new Set(items.map(({ exercise }) => exercise.id)).size < items.length;
  if (!hasDoubles) return items;
  return items.map((item, index) => {
    const all = rowIds.filter((_, place) => items[place]?.exercise.id === item.exercise.id);
    return all.length < 2 ? item : { ...item, doubles: { own: rowIds[index] ?? item.id, all } };
  });
};

/** What it takes to find the sets of an exercise of the workout. */
export type ListedExercise = Pick<SessionExerciseItem, 'exercise' | 'doubles'>;

/** What tells the exercise from all others of the workout, also when the plan's rows give way to the session's. */
export const exerciseKey = ({ exercise, doubles }: ListedExercise): string => doubles?.own ?? exercise.id;

/** What a new set of it has to name. */
export const exerciseFields = ({ exercise, doubles }: ListedExercise) => ({
  exerciseId: exercise.id,
  ...(doubles && { workoutExerciseId: doubles.own }),
});

/** Its sets out of all of a session, by number. */
export const setsOfExercise = (sets: SetLog[], { exercise, doubles }: ListedExercise): SetLog[] => {
  const all = setLogsFor(sets, exercise.id);
  return doubles
    ? all.filter(({ workoutExerciseId }) => rowOfSet(workoutExerciseId, doubles.all) === doubles.own)
    : all;
};

export const buildSessionExerciseList = (
  workout: WorkoutDetail | null | undefined,
  session: Pick<WorkoutSession, 'exercises'> | null | undefined,
  swaps: Swaps,
): SessionExerciseItem[] => {
  const rows = session?.exercises;
  if (rows?.length) {
    return withDoubles(
      rows.map(fromSession),
      rows.map(({ id, workoutExerciseId }) => workoutExerciseId ?? id),
    );
  }
  const planned = sortExercisesByPhase(applySwaps(workout?.exercises ?? [], swaps)).map(fromPlan);
  return withDoubles(
    planned,
    planned.map(({ id }) => id),
  );
};

/** The rows of a session that have sets. */
export const begunRows = (session: Pick<WorkoutSession, 'exercises' | 'setLogs'>): string[] =>
  buildSessionExerciseList(null, session, {})
    .filter((item) => setsOfExercise(session.setLogs, item).length > 0)
    .map(({ id }) => id);
