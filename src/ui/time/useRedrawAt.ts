import { useReducer } from 'react';
import { useRunAt } from './useRunAt';

/** Redraws what calls it when a moment comes, or when the phone wakes up after it. */
export const useRedrawAt = (moment: string | null | undefined) => {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useRunAt(moment, redraw);
};
