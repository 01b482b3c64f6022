import type { Query } from '@tanstack/react-query';
import { lastChangeAt } from '../http/client';
import { FRESH_MS } from './queryClient';

/**
 * A `staleTime` for what follows from all that a member enters, such as their streaks: fresh as long as any answer, but
 * never beyond their next change, on whichever page they make it.
 */
export const untilNextChange = ({ state }: Pick<Query, 'state'>) =>
  state.dataUpdatedAt > lastChangeAt() ? FRESH_MS : 0;
