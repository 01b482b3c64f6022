import { useFocusEffect } from '@react-navigation/native';
import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { useCallback } from 'react';

/** Brings in what a coach has changed meanwhile: only what is on show and no longer fresh is asked for again. */
export const useRefetchStaleOnFocus = (cache: QueryClient, keys: readonly QueryKey[]) => {
  // Callers pass a new list at every drawing.
  const written = JSON.stringify(keys);
  useFocusEffect(
    useCallback(() => {
      for (const queryKey of JSON.parse(written) as QueryKey[]) {
        // One key may begin another, and a screen that opens is already asking: nothing is asked for twice.
        void cache.refetchQueries({ queryKey, type: 'active', stale: true }, { cancelRefetch: false });
      }
    }, [cache, written]),
  );
};
