import type { QueryClient } from '@tanstack/react-query';

/** Asks again for what is on show and couldn't be read. */
export const refetchFailed = (cache: QueryClient) =>
  void cache.refetchQueries(
    { type: 'active', predicate: ({ state }) => state.status === 'error' },
    { cancelRefetch: false },
  );
