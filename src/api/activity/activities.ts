import { type QueryClient, queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import { LONG_TIMEOUT } from '../http/timeouts';
import { restoreHistory, workoutHistoryQuery } from '../training/workoutHistory';

export type ActivityKind = 'run' | 'ride';
export type ActivityRange = '4w' | '12w' | '26w' | '52w';

export type ActivityInput = {
  kind: ActivityKind;
  startedAt: string;
  durationSeconds: number;
  distanceMeters: number;
  elevationGainM?: number;
  routePolyline?: string;
  source: 'tracked' | 'manual';
  notes?: string;
};

export type Activity = {
  id: string;
  kind: ActivityKind;
  startedAt: string;
  /** The member's date then, wherever they are by now. */
  startedOn: string;
  durationSeconds: number;
  distanceMeters: number;
  avgPaceSecPerKm?: number | null;
  avgSpeedKmh?: number | null;
  elevationGainM?: number | null;
  routePolyline?: string | null;
  hasRoute: boolean;
  source: 'tracked' | 'manual';
  notes?: string | null;
  calories?: number | null;
};

export type ActivitySummary = {
  count: number;
  distanceMeters: number;
  avgPaceSecPerKm: number | null;
  avgSpeedKmh: number | null;
  weeks: { weekStart: string; distanceMeters: number }[];
};

export const fetchActivities = async (kind?: ActivityKind) =>
  (await apiClient.get<{ items: Activity[] }>('/activities', { params: { kind } })).data.items;

export const fetchActivity = async (activityId: string) =>
  (await apiClient.get<Activity>(path`/activities/${activityId}`)).data;

/** Sent again for the same start, it replaces what the first request may have stored. */
export const createActivity = async (activity: ActivityInput) =>
  (await apiClient.post<Activity>('/activities', activity, LONG_TIMEOUT)).data;

export const deleteActivity = async (activityId: string) => {
  await apiClient.deleteOnce(path`/activities/${activityId}`);
};

export const fetchActivitySummary = async (kind: ActivityKind, range: ActivityRange) =>
  (await apiClient.get<ActivitySummary>('/activities/summary', { params: { kind, range } })).data;

/** The family of what the tracker shows: lists, single activities and summaries. */
export const ACTIVITIES_KEY = ['activities'] as const;

export const activitiesQuery = (kind: ActivityKind) =>
  queryOptions({
    queryKey: [...ACTIVITIES_KEY, 'list', kind],
    queryFn: () => fetchActivities(kind),
  });

/** All of them, as a part of the workout history: the phone keeps that between two starts. */
export const pastActivitiesQuery = () =>
  queryOptions({
    queryKey: [...workoutHistoryQuery().queryKey, 'activities'],
    queryFn: async ({ client }) => {
      await restoreHistory(client);
      return fetchActivities();
    },
  });

/** A saved one belongs to the history also when that is next opened without a network. */
export const refreshActivities = (cache: QueryClient) => {
  void cache.invalidateQueries({ queryKey: ACTIVITIES_KEY });
  void cache.prefetchQuery({ ...pastActivitiesQuery(), staleTime: 0 });
};

export const forgetActivity = (cache: QueryClient, activityId: string) => {
  void cache.invalidateQueries({
    queryKey: ACTIVITIES_KEY,
    // Its own page is still there for a moment.
    predicate: ({ queryKey }) => !queryKey.includes(activityId),
  });
  const { queryKey } = pastActivitiesQuery();
  const forget = () =>
    cache.setQueryData(queryKey, (activities) => activities?.filter(({ id }) => id !== activityId));
  forget();
  // The answer to a running request may still have it. So may the phone's copy, which is read when somebody first looks at
  // the history: without a network the activity would stand there again.
  void Promise.all([restoreHistory(cache), cache.cancelQueries({ queryKey })]).then(() => {
    forget();
    // That copy may be weeks old: whoever opens the history next must not take it for a new answer.
    void cache.invalidateQueries({ queryKey, refetchType: 'none' });
  });
};

export const activityQuery = (activityId: string) =>
  queryOptions({
    queryKey: [...ACTIVITIES_KEY, 'detail', activityId],
    queryFn: () => fetchActivity(activityId),
  });

export const activitySummaryQuery = (kind: ActivityKind, range: ActivityRange) =>
  queryOptions({
    queryKey: [...ACTIVITIES_KEY, 'summary', kind, range],
    queryFn: () => fetchActivitySummary(kind, range),
  });
