import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { withTimeout } from '../../lib/withTimeout';
import { extractErrorStatus } from '../http/errors';

/** It is saved by then: on a slow network nobody has to watch the rest. */
const LONGEST_WAIT_MS = 5000;

/** What the member has entered is refused, and nothing else has changed. */
const UNPROCESSABLE = 422;

/** Invalidates all queries whose keys begin with one of these, and waits a few seconds until open pages have read them anew. */
export const invalidateFamilies = async (cache: QueryClient, families: readonly QueryKey[]) => {
  const refreshed = Promise.all(families.map((queryKey) => cache.invalidateQueries({ queryKey })));
  await withTimeout(LONGEST_WAIT_MS, refreshed).catch(() => {});
};

/** Saves something, and leaves no page with these families as they were before. */
export const saveAndRefresh = async <Saved>(
  cache: QueryClient,
  families: readonly QueryKey[],
  save: () => Promise<Saved>,
): Promise<Saved> => {
  let saved: Saved;
  try {
    saved = await save();
  } catch (error) {
    // It may be there with only the answer lost: whoever doesn't see it saves it again. Or another phone has been quicker.
    if (extractErrorStatus(error) !== UNPROCESSABLE) void invalidateFamilies(cache, families);
    throw error;
  }
  await invalidateFamilies(cache, families);
  return saved;
};
