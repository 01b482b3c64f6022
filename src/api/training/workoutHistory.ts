import {
  hashKey,
  type QueryClient,
  queryOptions,
  replaceEqualDeep,
  skipToken,
  useQuery,
} from '@tanstack/react-query';
import { clock } from '../../platform/clock';
import { isAnswer, tagAnswer, tagOf, withoutTag } from '../cache/answerTags';
import { persister } from '../cache/queryClient';
import { ApiRequestError, apiClient } from '../http/client';
import { LONGEST_PATIENCE } from '../http/patience';
import type { WorkoutSession } from './workoutSessions';

/** Years of sets are megabytes: the history that is known already isn't sent again while it holds. */
export const fetchWorkoutHistory = async (known?: WorkoutSession[]) => {
  const tag = known && tagOf(known);
  try {
    const { data, headers } = await apiClient.get<{ items: WorkoutSession[] }>('/workout-sessions', {
      headers: tag ? { 'If-None-Match': tag } : undefined,
      ...LONGEST_PATIENCE,
    });
    tagAnswer(data.items, headers.get('etag'));
    return data.items;
  } catch (error) {
    if (known && error instanceof ApiRequestError && error.response?.status === 304) return known;
    throw error;
  }
};

const HISTORY_KEY = ['workoutHistory'];
/** A family of its own: it is there before the first picture. */
const RECENT_KEY = ['recentWorkouts'];
/** Whatever the phone's zone, today is part of it. */
const RECENT_MS = 2 * 24 * 60 * 60_000;

const recentOf = (history: WorkoutSession[]) => {
  // Compared as texts: to reckon with thousands of dates would hold up every tap that changes the history.
  const since = new Date(clock.now().getTime() - RECENT_MS).toISOString();
  return history.filter(({ startedAt, completedAt }) => (completedAt ?? startedAt) > since);
};

/** With what began or ended before the phone had read its copy. What is over in that stays over. */
const withRecent = (history: WorkoutSession[], recent: WorkoutSession[] = []) => {
  const newer = recent.filter(({ id, status }) => {
    const known = history.find((session) => session.id === id);
    return !known || (known.status === 'in_progress' && status !== 'in_progress');
  });
  if (newer.length === 0) return history;
  const ids = newer.map(({ id }) => id);
  return [...newer, ...history.filter(({ id }) => !ids.includes(id))];
};

/**
 * Years of training take a phone longer to read than all the rest, so its copy is read when somebody first asks for them.
 * The server waits until then: it needs the copy's tag, or would send all of them again.
 */
export const restoreHistory = (client: QueryClient) =>
  persister.restoreRest(({ queryKey, queryHash, state }) => {
    const data = withoutTag(state.data) as WorkoutSession[];
    const isHistory = queryHash === hashKey(HISTORY_KEY);
    client.setQueryData(queryKey, isHistory ? withRecent(data, client.getQueryData(RECENT_KEY)) : data, {
      updatedAt: state.dataUpdatedAt,
    });
    void client.invalidateQueries({ queryKey, exact: true, refetchType: 'none' });
  });

/** A workout that came or went moves all others, and each would be compared with its neighbour. */
const isLongerOrShorter = (former: unknown, next: unknown) =>
  Array.isArray(former) && Array.isArray(next) && former.length !== next.length;

export const workoutHistoryQuery = () =>
  queryOptions({
    queryKey: HISTORY_KEY,
    queryFn: async ({ client }) => {
      await restoreHistory(client);
      const known = client.getQueryData<WorkoutSession[]>(HISTORY_KEY);
      const answer = await fetchWorkoutHistory(known);
      // It may be older than a workout that has begun meanwhile, which must be found again also without a network.
      const before = new Set(known);
      const present = client.getQueryData<WorkoutSession[]>(HISTORY_KEY);
      return withRecent(
        answer,
        present?.filter((session) => !before.has(session)),
      );
    },
    // Looking through years of sets for what hasn't changed takes a cheap phone longer than drawing the few on show.
    structuralSharing: (former, next) =>
      isAnswer(next) || isLongerOrShorter(former, next) ? next : replaceEqualDeep(former, next),
  });

/** Notes a workout that the phone has begun or ended, whether or not it has read the others. */
export const changeHistory = (
  client: QueryClient,
  change: (history: WorkoutSession[]) => WorkoutSession[],
) => {
  const queryKey = client.getQueryData(HISTORY_KEY) ? HISTORY_KEY : RECENT_KEY;
  client.setQueryData<WorkoutSession[]>(queryKey, (history) => history && change(history));
};

/** Takes the recent workouts from the history whenever that changes, for the next start. */
export const keepRecentWorkouts = (client: QueryClient) =>
  client.getQueryCache().subscribe((event) => {
    if (event.type !== 'updated' || event.action.type !== 'success') return;
    if (event.query.queryHash === hashKey(HISTORY_KEY)) {
      client.setQueryData(RECENT_KEY, recentOf(event.query.state.data));
    }
  });

/** All that a page needs to know that draws the present: the rest of the history may still be unread. */
export const useRecentWorkouts = () => {
  const { data: saved } = useQuery<WorkoutSession[]>({ queryKey: RECENT_KEY, queryFn: skipToken });
  return useQuery({ ...workoutHistoryQuery(), select: recentOf, placeholderData: saved });
};
