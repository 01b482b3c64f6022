import { type ExerciseCoachMarks, exerciseCoach } from '../../api/coachPlan';
import type { Exercise } from '../../api/exercises';
import type { SessionExercise, WorkoutSession } from '../../api/workoutSessions';
import type { WorkoutDetail, WorkoutExercise, WorkoutPhase } from '../../api/workouts';
import { translate } from '../../i18n/translate';
import { type ExerciseTargets, targetsOf } from '../../lib/targetsOf';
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

export const buildSessionExerciseList = (
  workout: WorkoutDetail | null | undefined,
  session: Pick<WorkoutSession, 'exercises'> | null | undefined,
  swaps: Swaps,
): SessionExerciseItem[] => {
  if (session?.exercises?.length) return session.exercises.map(fromSession);
  return sortExercisesByPhase(applySwaps(workout?.exercises ?? [], swaps)).map(fromPlan);
};
