import { hashKey, type QueryClient, queryOptions, replaceEqualDeep, useQuery } from '@tanstack/react-query';
import { addDays, DAY_MS } from '../../lib/dates/calendarDates';
import { clock } from '../../platform/clock';
import {
  answerBeneath,
  isAnswer,
  noteAnswerBeneath,
  tagAnswer,
  tagOf,
  withoutTag,
} from '../cache/answerTags';
import { persister } from '../cache/queryClient';
import { apiClient } from '../http/client';
import { ApiRequestError } from '../http/errors';
import { LONGEST_TIMEOUT } from '../http/timeouts';
import { dateOfSession, type WorkoutSession } from './workoutSessions';

/** These in place of what the history had of them, newest first. */
const withChanged = (history: WorkoutSession[], changed: WorkoutSession[]) => {
  if (changed.length === 0) return history;
  const ids = new Set(changed.map(({ id }) => id));
  const others = history.filter(({ id }) => !ids.has(id));
  return [...changed, ...others].sort(
    (one, other) => Number(one.startedAt < other.startedAt) - Number(one.startedAt > other.startedAt),
  );
};

/** With `total`, which counts all, only those workouts come that have changed since the tagged answer. */
type HistoryAnswer = { items: WorkoutSession[]; total?: number };

/** Years of sets are megabytes: of the history that is known already, only what has changed is sent again. */
export const fetchWorkoutHistory = async (known?: WorkoutSession[]): Promise<WorkoutSession[]> => {
  const tag = known && tagOf(known);
  try {
    const { data, headers } = await apiClient.get<HistoryAnswer>('/workout-sessions', {
      ...(tag && { headers: { 'If-None-Match': tag }, params: { only: 'changes' } }),
      ...LONGEST_TIMEOUT,
    });
    const history = known && data.total !== undefined ? withChanged(known, data.items) : data.items;
    // Some are gone, and nobody knows which.
    if (history.length !== (data.total ?? history.length)) return fetchWorkoutHistory();
    tagAnswer(history, headers.get('etag'));
    return history;
  } catch (error) {
    if (known && error instanceof ApiRequestError && error.response?.status === 304) return known;
    throw error;
  }
};

const HISTORY_KEY = ['workoutHistory'];
/** A family of its own: it is there before the first picture. */
const RECENT_KEY = ['recentWorkouts'];
/** Whatever the phone's zone, today is part of it. */
const RECENT_MS = 2 * DAY_MS;

const recentOf = (history: WorkoutSession[]) => {
  // Compared as texts: to reckon with thousands of dates would hold up every tap that changes the history.
  const since = new Date(clock.now().getTime() - RECENT_MS).toISOString();
  return history.filter(({ startedAt, completedAt }) => (completedAt ?? startedAt) > since);
};

/** With what began or ended since. What is over in that stays over. */
const withRecent = (history: WorkoutSession[], recent: WorkoutSession[] = []) => {
  const changed = withChanged(
    history,
    recent.filter(({ id, status }) => {
      const known = history.find((session) => session.id === id);
      return !known || (known.status === 'in_progress' && status !== 'in_progress');
    }),
  );
  noteAnswerBeneath(changed, history);
  return changed;
};

/** What the phone has begun or ended since the server's answer. */
const ownChanges = (history: WorkoutSession[]) => {
  const answer = new Set(answerBeneath(history) ?? history);
  return history.filter((session) => !answer.has(session));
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

/** All that is known before the history has come. */
const knownOf = (client: QueryClient) =>
  client.getQueryData<WorkoutSession[]>(HISTORY_KEY) ??
  client.getQueryData<WorkoutSession[]>(RECENT_KEY) ??
  [];

export const workoutHistoryQuery = () =>
  queryOptions({
    queryKey: HISTORY_KEY,
    queryFn: async ({ client }) => {
      await restoreHistory(client);
      const known = client.getQueryData<WorkoutSession[]>(HISTORY_KEY);
      const before = new Set(knownOf(client));
      const answer = await fetchWorkoutHistory(known && answerBeneath(known));
      // It may be older than a workout that has begun meanwhile, which must be found again also without a network.
      return withRecent(
        answer,
        knownOf(client).filter((session) => !before.has(session)),
      );
    },
    // Looking through years of sets for what hasn't changed takes a cheap phone longer than drawing the few on show.
    structuralSharing: (former, next) => {
      if (isAnswer(next) || !Array.isArray(next)) return next;
      const changed = isLongerOrShorter(former, next) ? next : replaceEqualDeep(former, next);
      noteAnswerBeneath(changed, answerBeneath(next) ? next : former);
      return changed;
    },
  });

/** Notes a workout that the phone has begun or ended, whether or not it has read the others. */
export const changeHistory = (
  client: QueryClient,
  change: (history: WorkoutSession[]) => WorkoutSession[],
) => {
  const queryKey = client.getQueryData(HISTORY_KEY) ? HISTORY_KEY : RECENT_KEY;
  client.setQueryData<WorkoutSession[]>(queryKey, (history) => {
    const changed = change(history ?? []);
    return history || changed.length ? changed : undefined;
  });
};

/** Takes the recent workouts from the history whenever that changes, for the next start. */
export const keepRecentWorkouts = (client: QueryClient) =>
  client.getQueryCache().subscribe((event) => {
    if (event.type !== 'updated' || event.action.type !== 'success') return;
    if (event.query.queryHash === hashKey(HISTORY_KEY)) {
      const history: WorkoutSession[] = event.query.state.data;
      client.setQueryData(RECENT_KEY, withChanged(recentOf(history), ownChanges(history)));
    }
  });

const fetchSince = async (since: string) =>
  (await apiClient.get<HistoryAnswer>('/workout-sessions', { params: { since } })).data.items;

/** Only for a phone that has none saved: after a sign-in, today must not wait for years of sets. */
const recentWorkoutsQuery = () =>
  queryOptions({
    queryKey: RECENT_KEY,
    queryFn: async ({ client }) => {
      const items = await fetchSince(new Date(clock.now().getTime() - 2 * RECENT_MS).toISOString());
      return withRecent(recentOf(items), client.getQueryData(RECENT_KEY));
    },
    enabled: ({ state }) => state.data === undefined,
    staleTime: Number.POSITIVE_INFINITY,
  });

/** What was done since a date, for whoever looks at it while the years before are on their way. */
export const workoutsSinceQuery = (date: string) =>
  queryOptions({
    queryKey: ['workoutsSince', date],
    queryFn: async () => {
      // That day may have begun earlier where the member was.
      const items = await fetchSince(`${addDays(date, -1)}T00:00:00.000Z`);
      return items.filter((session) => dateOfSession(session) >= date);
    },
    staleTime: 0,
  });

/** All that a page needs to know that draws the present: the rest of the history may still be unread. */
export const useRecentWorkouts = () => {
  const { data: saved } = useQuery(recentWorkoutsQuery());
  return useQuery({ ...workoutHistoryQuery(), select: recentOf, placeholderData: saved });
};
