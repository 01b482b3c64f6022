import type { WeekStep } from './program';

/** Two careful weeks, then the whole workout, then more repetitions. */
export const STEADY: WeekStep[] = [
  { from: 1, sets: -1, reps: 0, reserve: [3, 4] },
  { from: 3, sets: 0, reps: 0, reserve: [2, 3] },
  { from: 7, sets: 0, reps: 2, reserve: [2, 3] },
];

/** Three waves that get heavier, each with a lighter fourth week to recover in. */
export const WAVES: WeekStep[] = [
  { from: 1, sets: 0, reps: 0, reserve: [3, 4] },
  { from: 3, sets: 0, reps: 0, reserve: [2, 3] },
  { from: 4, sets: -1, reps: 0, reserve: [4, 5] },
  { from: 5, sets: 0, reps: -1, reserve: [2, 3] },
  { from: 7, sets: 1, reps: -1, reserve: [1, 2] },
  { from: 8, sets: -1, reps: 0, reserve: [4, 5] },
  { from: 9, sets: 0, reps: -2, reserve: [2, 3] },
  { from: 11, sets: 1, reps: -2, reserve: [1, 2] },
  { from: 12, sets: -1, reps: 0, reserve: [4, 5] },
];

/** Intervals are added one at a time. */
export const LONGER: WeekStep[] = [
  { from: 1, sets: -1, reps: 0 },
  { from: 3, sets: 0, reps: 0 },
  { from: 6, sets: 1, reps: 0 },
];

export const AT_EASE: WeekStep[] = [];
