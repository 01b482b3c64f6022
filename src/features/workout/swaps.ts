import { useMemo, useSyncExternalStore } from 'react';
import type { Exercise } from '../../api/training/exercises';
import type { WorkoutExercise } from '../../api/training/workouts';
import { swappedTargets } from '../../lib/training/swappedTargets';
import { createListeners } from '../../platform/createListeners';

/** What the member would rather do, by the id of the planned workout exercise. Never changed in place. */
export type Swaps = Readonly<Record<string, Exercise>>;

/** A row of the plan, and the exercise that it has. */
export type PlannedRow = Pick<WorkoutExercise, 'id'> & { exercise: Pick<Exercise, 'id'> };

type Chosen = Readonly<Record<string, { exercise: Exercise; insteadOf: string }>>;

const NONE: Chosen = {};

/** By workout. They last as long as the app runs, or until the workout's session is over. */
const chosenFor = new Map<string, Chosen>();
/** The session in which each swap was last made, by the id of the planned workout exercise. */
const madeIn = new Map<string, string>();
const listeners = createListeners();

export const chosenSwaps = (workoutId: string): Chosen => chosenFor.get(workoutId) ?? NONE;

/** Where the plan has another exercise by now, it has a reason: a knee that hurts, a coach, a workout at home. */
export const holdingSwaps = (chosen: Chosen, planned: readonly PlannedRow[]): Swaps =>
  Object.fromEntries(
    planned.flatMap(({ id, exercise }) =>
      chosen[id]?.insteadOf === exercise.id ? [[id, chosen[id].exercise]] : [],
    ),
  );

/** None until the plan's workout is known. */
export const useSwaps = (workout: { id: string; exercises: readonly PlannedRow[] } | undefined): Swaps => {
  const chosen = useSyncExternalStore(listeners.subscribe, () => chosenSwaps(workout?.id ?? ''));
  return useMemo(() => holdingSwaps(chosen, workout?.exercises ?? []), [chosen, workout]);
};

/** Without an exercise, the planned one comes back. */
export const setSwap = (workoutId: string, planned: PlannedRow, exercise?: Exercise | null) => {
  const { [planned.id]: _, ...others } = chosenSwaps(workoutId);
  const swap = exercise && { [planned.id]: { exercise, insteadOf: planned.exercise.id } };
  chosenFor.set(workoutId, { ...others, ...swap });
  // Also the same exercise, chosen again, is still to be made in the session.
  madeIn.delete(planned.id);
  listeners.tell();
};

/** A session has rows of its own. Once a swap is made there, they are what counts: the member may change them. */
export const isSwapMade = (sessionId: string, workoutExerciseId: string): boolean =>
  madeIn.get(workoutExerciseId) === sessionId;

export const noteSwapMade = (sessionId: string, workoutExerciseId: string) => {
  madeIn.set(workoutExerciseId, sessionId);
};

export const clearSwaps = (workoutId: string) => {
  if (chosenFor.delete(workoutId)) listeners.tell();
};

/** What suited the member at the gym, or before something hurt, may no longer do so. */
export const forgetSwaps = () => {
  chosenFor.clear();
  listeners.tell();
};

let owner: string | undefined;

/** Members of one phone may follow the same plan: nobody gets the swaps of the one before. */
export const keepSwapsFor = async (memberId: string) => {
  if (owner !== memberId) forgetSwaps();
  owner = memberId;
};

/** The rows as the session will have them. */
export const applySwaps = (exercises: readonly WorkoutExercise[], swaps: Swaps): WorkoutExercise[] =>
  exercises.map((row) => {
    const exercise = swaps[row.id];
    return exercise ? { ...row, exercise, ...swappedTargets(row.exercise, exercise, row.source) } : row;
  });
