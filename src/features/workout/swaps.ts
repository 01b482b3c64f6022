import { useSyncExternalStore } from 'react';
import type { Exercise } from '../../api/exercises';
import type { WorkoutExercise } from '../../api/workouts';
import { createListeners } from '../../platform/createListeners';

/** What the member would rather do, by the id of the planned workout exercise. Never changed in place. */
export type Swaps = Readonly<Record<string, Exercise>>;

const NONE: Swaps = {};

/** By workout. They last as long as the app runs, or until the workout's session is over. */
const swapsOf = new Map<string, Swaps>();
const listeners = createListeners();

export const currentSwaps = (workoutId: string): Swaps => swapsOf.get(workoutId) ?? NONE;

export const useSwaps = (workoutId: string): Swaps =>
  useSyncExternalStore(listeners.subscribe, () => currentSwaps(workoutId));

/** Without an exercise, the planned one comes back. */
export const setSwap = (workoutId: string, workoutExerciseId: string, exercise?: Exercise | null) => {
  const { [workoutExerciseId]: _, ...others } = currentSwaps(workoutId);
  // A copy, so that choosing the same exercise again is a choice of its own.
  swapsOf.set(workoutId, exercise ? { ...others, [workoutExerciseId]: { ...exercise } } : others);
  listeners.tell();
};

export const clearSwaps = (workoutId: string) => {
  if (swapsOf.delete(workoutId)) listeners.tell();
};

let owner: string | undefined;

/** Members of one phone may follow the same plan: nobody gets the swaps of the one before. */
export const keepSwapsFor = async (memberId: string) => {
  if (owner !== memberId && swapsOf.size > 0) {
    swapsOf.clear();
    listeners.tell();
  }
  owner = memberId;
};

export const applySwaps = (exercises: readonly WorkoutExercise[], swaps: Swaps): WorkoutExercise[] =>
  exercises.map((row) => {
    const exercise = swaps[row.id];
    return exercise ? { ...row, exercise } : row;
  });
