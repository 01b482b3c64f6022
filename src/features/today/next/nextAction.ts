import type { NextWorkout, WeekPlan, WeekPlanDay } from '../../../api/training/plans';
import type { WorkoutSession } from '../../../api/training/workoutSessions';
import type { TrainingToday } from '../../../api/trainingToday';
import type { Weekday } from '../../../lib/dates/weekdays';
import type { PlannedWorkout } from '../../training/next/workoutTexts';

/** The one next thing to do about training, with what its card needs. */
export type NextAction =
  | { form: 'loading' | 'error' }
  | { form: 'continue' | 'completed'; session: WorkoutSession }
  | { form: 'coachRest'; day: WeekPlanDay }
  | { form: 'weekDone'; week: WeekPlan | null | undefined }
  | { form: 'scheduleRest'; trainingDays: readonly Weekday[]; workout: PlannedWorkout | null }
  | { form: 'workout'; plan: NextWorkout['plan']; workout: PlannedWorkout }
  | { form: 'programmeComplete'; programName: string };

type Situation = TrainingToday & {
  planLoading: boolean;
  planLoadFailed: boolean;
  nextWorkout: NextWorkout | null | undefined;
};

/** The first that applies: what the member has begun or done today comes before what was planned. */
export const nextAction = ({
  planLoading,
  planLoadFailed,
  nextWorkout,
  ...training
}: Situation): NextAction | null => {
  const workout = nextWorkout?.workout ?? null;
  if (planLoading) return { form: 'loading' };
  if (planLoadFailed) return { form: 'error' };
  if (training.sessionInProgressToday) return { form: 'continue', session: training.sessionInProgressToday };
  if (training.sessionCompletedToday) return { form: 'completed', session: training.sessionCompletedToday };
  if (training.coachRestDay) return { form: 'coachRest', day: training.coachRestDay };
  if (training.weekWorkoutsDone) return { form: 'weekDone', week: nextWorkout?.week };
  if (training.scheduleRestDay) {
    return { form: 'scheduleRest', trainingDays: training.trainingDays, workout };
  }
  if (nextWorkout && workout) return { form: 'workout', plan: nextWorkout.plan, workout };
  if (nextWorkout?.programComplete) {
    return { form: 'programmeComplete', programName: nextWorkout.plan.programName };
  }
  return null;
};
