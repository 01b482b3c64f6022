import { MutationCache, notifyManager, QueryClient } from '@tanstack/react-query';
import type { PersistQueryClientProviderProps } from '@tanstack/react-query-persist-client';
import { DAY_MS } from '../../lib/dates/calendarDates';
import { keyValueStore } from '../../platform/keyValueStore';
import { isFromEndedSession, isOfflineError, tookAllTime } from '../http/errors';
import { withoutTag, withTag } from './answerTags';
import { createCachePersister } from './cachePersister';

/** A page that is seen again doesn't ask for what is no older. */
export const FRESH_MS = 30_000;

/** Ends nothing and tells nobody. The cache that it would hold up has been emptied since. */
const silence = new Promise<void>(() => {});

/** Every sign-out empties the cache. */
const isForgotten = (mutation: unknown) => !mutationCache.getAll().some((known) => known === mutation);

/**
 * A button that was pressed before a sign-out would tell the next member what has become of it. The error alone doesn't
 * show it: whoever looks whether only the answer was lost looks into the next one's account by then.
 */
const mutationCache: MutationCache = new MutationCache({
  onSuccess: (_data, _variables, _result, mutation) => (isForgotten(mutation) ? silence : undefined),
  onError: (error, _variables, _result, mutation) =>
    isFromEndedSession(error) || isForgotten(mutation) ? silence : undefined,
});

export const queryClient = new QueryClient({
  mutationCache,
  defaultOptions: {
    queries: {
      // Without a network another try tells nothing new; `RefetchOnFocus` asks again when there is one.
      retry: (failures, error) => failures < 1 && !isOfflineError(error) && !tookAllTime(error),
      staleTime: FRESH_MS,
      gcTime: DAY_MS,
      // A browser would hold requests back, or repeat them all, by what it believes of the network. Here a
      // request always goes out and its failure reaches the screen.
      networkMode: 'always',
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
    },
    mutations: { networkMode: 'always' },
  },
});

let isAtOnce = false;
/** For what must be drawn before the next picture. */
export const tellAtOnce = (tell: () => void) => {
  isAtOnce = true;
  tell();
  isAtOnce = false;
};

// A busy phone hands over two taps before any timer runs. A button must know of the first one's request by then, or
// the second sends another.
notifyManager.setScheduler((tellScreens) => {
  if (isAtOnce) tellScreens();
  else if (queryClient.isMutating()) void Promise.resolve().then(tellScreens);
  else setTimeout(tellScreens, 0);
});

/** The families of answers that a restart without a network can still show. */
const PERSISTED_QUERY_ROOTS = [
  'plans',
  'workoutHistory',
  'recentWorkouts',
  'waterLogs',
  'mealLogs',
  'programs',
  'program',
  'workout',
  'workoutSession',
  'exercises',
  'recipes',
  'reminders',
  // A locked phone doesn't say which medicine it rings for.
  'medications',
  'nutritionTargets',
] as const;
export type PersistedQueryRoot = (typeof PERSISTED_QUERY_ROOTS)[number];

/** These grow with the years, so no first picture may need them. */
const GROWING_ROOTS: PersistedQueryRoot[] = ['workoutHistory'];

const persistedRoots = new Set<string>(PERSISTED_QUERY_ROOTS);

export const persister = createCachePersister(keyValueStore, 'vantorel-query-cache', GROWING_ROOTS, DAY_MS);

export const persistOptions: PersistQueryClientProviderProps['persistOptions'] = {
  persister,
  // The persister itself leaves out what is too old, but for the years of workouts.
  maxAge: Number.POSITIVE_INFINITY,
  buster: 'v2',
  dehydrateOptions: {
    shouldDehydrateQuery: ({ state, queryKey }) =>
      state.data !== undefined && persistedRoots.has(String(queryKey[0])),
    shouldDehydrateMutation: () => false,
    serializeData: withTag,
  },
  hydrateOptions: { defaultOptions: { deserializeData: withoutTag } },
};

/** Nothing that one member's screens have read may reach the next member. */
export const clearPersistedCache = async (): Promise<void> => {
  queryClient.clear();
  try {
    await persister.removeClient();
  } finally {
    // At a start, the saved copy may have been restored in the meantime.
    queryClient.clear();
  }
};
