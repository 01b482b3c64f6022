import type { Exercise } from '../../../api/training/exercises';
import type { Routine, RoutineExercise, RoutineExerciseInput } from '../../../api/training/routines';
import { DEFAULT_REST_SECONDS } from '../../../lib/training/defaultRest';

export type RoutineDraftExercise = {
  /** Tells two picks of the same exercise apart. */
  key: string;
  exerciseId: string;
  name: string;
  muscleGroup: string;
  targetSets: number;
  targetReps: number;
  restSeconds: number;
};

export type RoutineDraft = { name: string; notes: string; exercises: RoutineDraftExercise[] };

export const EMPTY_DRAFT: RoutineDraft = { name: '', notes: '', exercises: [] };

const inOrder = (exercises: readonly RoutineExercise[]) =>
  [...exercises].sort((one, other) => one.order - other.order);

export const draftOf = ({ name, notes, exercises }: Routine): RoutineDraft => ({
  name,
  notes: notes ?? '',
  exercises: inOrder(exercises).map((row) => ({
    key: row.id,
    exerciseId: row.exerciseId,
    name: row.exerciseName,
    muscleGroup: row.muscleGroup,
    targetSets: row.targetSets,
    targetReps: row.targetReps,
    restSeconds: row.restSeconds ?? DEFAULT_REST_SECONDS,
  })),
});

let picks = 0;

export const picked = ({ id, name, muscleGroup }: Exercise): RoutineDraftExercise => {
  picks += 1;
  return {
    key: `picked-${picks}`,
    exerciseId: id,
    name,
    muscleGroup,
    targetSets: 3,
    targetReps: 10,
    restSeconds: DEFAULT_REST_SECONDS,
  };
};

/** Past either end nothing changes. */
export const moved = <Row>(rows: readonly Row[], from: number, to: number): Row[] => {
  const changed = [...rows];
  const [row, other] = [changed[from], changed[to]];
  if (row !== undefined && other !== undefined) [changed[from], changed[to]] = [other, row];
  return changed;
};

const toInput = (row: RoutineExerciseInput): RoutineExerciseInput => ({
  exerciseId: row.exerciseId,
  targetSets: row.targetSets,
  targetReps: row.targetReps,
  restSeconds: row.restSeconds,
});

export const draftInputs = ({ exercises }: RoutineDraft) => exercises.map(toInput);

/** A stored routine's list as a change of it has to send it. */
export const routineInputs = ({ exercises }: Routine) => inOrder(exercises).map(toInput);
