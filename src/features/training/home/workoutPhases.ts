import type { WorkoutDetail, WorkoutPhase } from '../../../api/training/workouts';

const PHASES: WorkoutPhase[] = ['warmup', 'main', 'cooldown'];

/** How many exercises each phase holds, in the order in which they are done; empty ones are left out. */
export const workoutPhases = ({ exercises }: WorkoutDetail) =>
  PHASES.map((phase) => ({ phase, count: exercises.filter((row) => row.phase === phase).length })).filter(
    ({ count }) => count > 0,
  );
