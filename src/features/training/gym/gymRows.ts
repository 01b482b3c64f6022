import { exerciseCoach } from '../../../api/coaching/coachPlan';
import type { GymSwapSuggestion, GymTodayWorkout, GymWorkoutExercise } from '../../../api/training/gym';
import type { WorkoutDetail } from '../../../api/training/workouts';
import type { PlannedRow, Swaps } from '../../workout/swaps';

/** The next exercise that can't be done here and that nobody has replaced yet. */
export const pendingSuggestion = ({ swapSuggestions }: GymTodayWorkout, swaps: Swaps) =>
  swapSuggestions.find(({ workoutExerciseId }) => !swaps[workoutExerciseId]);

/** What is planned where the gym suggests a swap: one that was chosen shows also while the plan can't be read. */
export const suggestedRows = ({ swapSuggestions }: GymTodayWorkout): PlannedRow[] =>
  swapSuggestions.map(({ workoutExerciseId: id, from }) => ({ id, exercise: from }));

export type GymRow = {
  id: string;
  name: string;
  phase: GymWorkoutExercise['phase'];
  sets: number;
  reps: number;
  seconds?: number | null;
  lastWeightKg: number | null;
  /** Where to do it. */
  equipment: string;
  tag: 'swap suggested' | 'swapped' | null;
  coach: ReturnType<typeof exerciseCoach>;
};

const saysSomething = ({ fromCoach, targetWeightKg, note }: GymRow['coach']) =>
  fromCoach || targetWeightKg !== null || note !== null;

/** What the member will do, and where: with the swaps already chosen. */
export const gymRows = (
  { exercises, swapSuggestions }: Pick<GymTodayWorkout, 'exercises' | 'swapSuggestions'>,
  swaps: Swaps,
  planned: WorkoutDetail | undefined,
): GymRow[] =>
  exercises.map((row) => {
    const { workoutExerciseId: id, phase, sets, reps, seconds } = row;
    const swap = swaps[id];
    const suggestion: GymSwapSuggestion | undefined = swapSuggestions.find(
      (each) => each.workoutExerciseId === id,
    );
    const suggestedPlace = swap?.id === suggestion?.to.id ? suggestion?.toEquipmentLabel : undefined;
    const own = exerciseCoach(row);
    return {
      id,
      phase,
      sets,
      reps,
      seconds,
      name: swap?.name ?? row.name,
      lastWeightKg: swap ? null : row.lastWeightKg,
      equipment: swap ? (suggestedPlace ?? swap.equipment) : (row.equipmentLabel ?? row.equipment),
      tag: swap ? 'swapped' : row.gymUnavailable ? 'swap suggested' : null,
      coach: saysSomething(own) ? own : exerciseCoach(planned?.exercises.find((each) => each.id === id)),
    };
  });
