import { queryOptions, replaceEqualDeep } from '@tanstack/react-query';
import { isAnswer, tagAnswer, tagOf } from '../cache/answerTags';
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

/** A workout that came or went moves all others, and each would be compared with its neighbour. */
const isLongerOrShorter = (former: unknown, next: unknown) =>
  Array.isArray(former) && Array.isArray(next) && former.length !== next.length;

export const workoutHistoryQuery = () =>
  queryOptions({
    queryKey: HISTORY_KEY,
    queryFn: ({ client }) => fetchWorkoutHistory(client.getQueryData(HISTORY_KEY)),
    // Looking through years of sets for what hasn't changed takes a cheap phone longer than drawing the few on show.
    structuralSharing: (former, next) =>
      isAnswer(next) || isLongerOrShorter(former, next) ? next : replaceEqualDeep(former, next),
  });
