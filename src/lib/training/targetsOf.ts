/** What is asked of an exercise in a workout. */
export type ExerciseTargets = {
  targetSets: number;
  targetReps: number;
  targetRepsMax?: number | null;
  targetSeconds?: number | null;
  targetSecondsMax?: number | null;
  targetRir?: number | null;
  targetRirMax?: number | null;
};

/** Out of a longer record, with null for what it leaves out. */
export const targetsOf = (row: ExerciseTargets): Required<ExerciseTargets> => ({
  targetSets: row.targetSets,
  targetReps: row.targetReps,
  targetRepsMax: row.targetRepsMax ?? null,
  targetSeconds: row.targetSeconds ?? null,
  targetSecondsMax: row.targetSecondsMax ?? null,
  targetRir: row.targetRir ?? null,
  targetRirMax: row.targetRirMax ?? null,
});
