import type { TrainingToday } from '../api/trainingToday';
import { localDateString } from '../lib/dates/localDate';
import type { DisplayUnits } from '../lib/measures/measures';

export type WorkoutState = 'planned' | 'in_progress' | 'done' | 'rest' | 'program_complete' | 'none';

/** A member's day as the widget shows it. The order of the fields counts: `snapshotKey` writes them as they come. */
export type TodayWidgetSnapshot = {
  version: 1;
  /** The day that the figures are of. */
  date: string;
  updatedAt: string;
  workout: { state: WorkoutState; name: string | null; time: string | null };
  water: { glasses: number; goalGlasses: number; unit: DisplayUnits['water'] };
  protein: { leftG: number; targetG: number };
};

type TrainingOfDay = Pick<
  TrainingToday,
  'sessionInProgressToday' | 'sessionCompletedToday' | 'coachRestDay' | 'scheduleRestDay'
>;

export type SnapshotInputs = {
  now: Date;
  training: TrainingOfDay;
  nextWorkoutName: string | null;
  programComplete: boolean;
  workoutTime: string | null;
  waterGlasses: number;
  waterGoalGlasses: number;
  waterUnit: DisplayUnits['water'];
  proteinLeftG: number;
  proteinTargetG: number;
};

/** The first that applies, in the order in which Today looks at them. A workout without a name has nothing to show. */
const workoutOf = ({
  training,
  nextWorkoutName,
  programComplete,
  workoutTime,
}: SnapshotInputs): TodayWidgetSnapshot['workout'] => {
  const { sessionInProgressToday, sessionCompletedToday, coachRestDay, scheduleRestDay } = training;
  const underWay = sessionInProgressToday?.workoutName;
  if (underWay) return { state: 'in_progress', name: underWay, time: null };
  const done = sessionCompletedToday?.workoutName;
  if (done) return { state: 'done', name: done, time: null };
  if (coachRestDay || scheduleRestDay) return { state: 'rest', name: null, time: null };
  if (nextWorkoutName) return { state: 'planned', name: nextWorkoutName, time: workoutTime };
  return { state: programComplete ? 'program_complete' : 'none', name: null, time: null };
};

const whole = (value: number, least: number) => Math.max(least, Math.round(value));

export const buildTodayWidgetSnapshot = (inputs: SnapshotInputs): TodayWidgetSnapshot => ({
  version: 1,
  date: localDateString(inputs.now),
  updatedAt: inputs.now.toISOString(),
  workout: workoutOf(inputs),
  water: {
    glasses: whole(inputs.waterGlasses, 0),
    goalGlasses: whole(inputs.waterGoalGlasses, 1),
    unit: inputs.waterUnit,
  },
  protein: { leftG: whole(inputs.proteinLeftG, 0), targetG: whole(inputs.proteinTargetG, 0) },
});

/** The same for two snapshots that look the same. */
export const snapshotKey = ({ updatedAt, ...shown }: TodayWidgetSnapshot) => JSON.stringify(shown);
