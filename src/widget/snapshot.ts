import type { TodaysWorkout } from '../api/trainingToday';
import { localDateString } from '../lib/dates/localDate';
import type { DisplayUnits } from '../lib/measures/measures';

type WorkoutState = 'planned' | 'in_progress' | 'done' | 'rest' | 'program_complete' | 'none';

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

export type SnapshotInputs = {
  now: Date;
  workout: TodaysWorkout | null;
  workoutTime: string | null;
  waterGlasses: number;
  waterGoalGlasses: number;
  waterUnit: DisplayUnits['water'];
  proteinLeftG: number;
  proteinTargetG: number;
};

/** In the widget's fewer words. */
const workoutOf = ({ workout, workoutTime }: SnapshotInputs): TodayWidgetSnapshot['workout'] => {
  switch (workout?.form) {
    case 'continue':
      return { state: 'in_progress', name: workout.session.workoutName, time: null };
    case 'completed':
      return { state: 'done', name: workout.session.workoutName, time: null };
    case 'workout':
      return { state: 'planned', name: workout.workout.name, time: workoutTime };
    case 'coachRest':
    case 'dayOff':
      return { state: 'rest', name: null, time: null };
    case 'programmeComplete':
      return { state: 'program_complete', name: null, time: null };
    default:
      return { state: 'none', name: null, time: null };
  }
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
