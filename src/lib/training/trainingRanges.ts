/** What members can choose: the app offers no more, and the server takes no more. */
export const TRAINING_RANGES = {
  routineSets: { min: 1, max: 20 },
  routineReps: { min: 1, max: 200 },
  /** After a set of one exercise. */
  exerciseRestSeconds: { min: 0, max: 600 },
  /** After all others. */
  restSeconds: { min: 15, max: 300, step: 15 },
  workoutMinutes: { min: 15, max: 120, step: 5 },
} as const;
