import { useSyncExternalStore } from 'react';
import type { Exercise } from '../../api/training/exercises';
import type { WorkoutExercise } from '../../api/training/workouts';
import { swappedTargets } from '../../lib/training/swappedTargets';
import { createListeners } from '../../platform/createListeners';

/** What the member would rather do, by the id of the planned workout exercise. Never changed in place. */
export type Swaps = Readonly<Record<string, Exercise>>;

const NONE: Swaps = {};

/** By workout. They last as long as the app runs, or until the workout's session is over. */
const swapsOf = new Map<string, Swaps>();
/** The session in which each swap was last made, by the id of the planned workout exercise. */
const madeIn = new Map<string, string>();
const listeners = createListeners();

export const currentSwaps = (workoutId: string): Swaps => swapsOf.get(workoutId) ?? NONE;

export const useSwaps = (workoutId: string): Swaps =>
  useSyncExternalStore(listeners.subscribe, () => currentSwaps(workoutId));

/** Without an exercise, the planned one comes back. */
export const setSwap = (workoutId: string, workoutExerciseId: string, exercise?: Exercise | null) => {
  const { [workoutExerciseId]: _, ...others } = currentSwaps(workoutId);
  swapsOf.set(workoutId, exercise ? { ...others, [workoutExerciseId]: exercise } : others);
  // Also the same exercise, chosen again, is still to be made in the session.
  madeIn.delete(workoutExerciseId);
  listeners.tell();
};

/** A session has rows of its own. Once a swap is made there, they are what counts: the member may change them. */
export const isSwapMade = (sessionId: string, workoutExerciseId: string): boolean =>
  madeIn.get(workoutExerciseId) === sessionId;

export const noteSwapMade = (sessionId: string, workoutExerciseId: string) => {
  madeIn.set(workoutExerciseId, sessionId);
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

/** The rows as the session will have them. */
export const applySwaps = (exercises: readonly WorkoutExercise[], swaps: Swaps): WorkoutExercise[] =>
  exercises.map((row) => {
    const exercise = swaps[row.id];
    return exercise ? { ...row, exercise, ...swappedTargets(row.exercise, exercise, row.source) } : row;
  });
