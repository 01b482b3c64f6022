import type { QueryClient } from '@tanstack/react-query';

/**
 * Asks anew for the answers that pages were drawn from since the app was opened, as far as they still are those that the
 * phone has saved. What no page has asked for yet is left alone, and without a network the saved ones stay.
 */
export const refetchSaved = (cache: QueryClient): Promise<void> =>
  cache.refetchQueries(
    { predicate: ({ state, options }) => state.isInvalidated && options.queryFn !== undefined },
    { cancelRefetch: false },
  );
