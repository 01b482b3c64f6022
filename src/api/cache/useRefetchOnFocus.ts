import { useFocusEffect } from '@react-navigation/native';
import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { useCallback } from 'react';

/**
 * For an answer that follows from what other pages save without a word to it: whoever comes back from there is asked for
 * nothing that they have just entered, however fresh the answer is.
 */
export const useRefetchOnFocus = (cache: QueryClient, queryKey: QueryKey) => {
  const written = JSON.stringify(queryKey);
  useFocusEffect(
    useCallback(() => {
      const only = { queryKey: JSON.parse(written) as QueryKey, exact: true, type: 'active' } as const;
      // A page that opens may be asking already.
      void cache.refetchQueries(only, { cancelRefetch: false });
    }, [cache, written]),
  );
};
