import type { QueryClient } from '@tanstack/react-query';
import { TRAINING_ANALYTICS_KEY } from '../../api/training/analytics';
import { PLANS_KEY } from '../../api/training/plans';
import { refreshFollowedPrograms } from '../../api/training/programs';
import { changeHistory, workoutHistoryQuery } from '../../api/training/workoutHistory';
import {
  type SessionExercise,
  sessionSummaryQuery,
  type WorkoutSession,
  workoutSessionQuery,
} from '../../api/training/workoutSessions';

/** Brings a change that the server has just taken into the cached session, if there is one. */
export const updateCachedSession = (
  client: QueryClient,
  sessionId: string,
  update: (session: WorkoutSession) => WorkoutSession,
) => {
  const { queryKey } = workoutSessionQuery(sessionId);
  const state = client.getQueryState(queryKey);
  if (!state?.data) return;
  // The answer to a running request may be older than the change and would undo it on the screen.
  client.cancelQueries({ queryKey });
  client.setQueryData(queryKey, (session) => session && update(session));
  // What it was asked for is still to be read.
  if (state.isInvalidated || state.fetchStatus === 'fetching') client.invalidateQueries({ queryKey });
};

/** Changes the exercises of a running workout; the server answers with their whole list, or there was no change. */
export const changeExercises = async (
  client: QueryClient,
  sessionId: string,
  change: () => Promise<SessionExercise[] | null>,
) => {
  const { queryKey } = workoutSessionQuery(sessionId);
  const updates = () => client.getQueryState(queryKey)?.dataUpdateCount;
  const before = updates();
  const exercises = await change();
  if (!exercises) return;
  if (updates() === before) updateCachedSession(client, sessionId, (session) => ({ ...session, exercises }));
  // A set logged meanwhile may have brought back an exercise that the answer doesn't have yet.
  else client.invalidateQueries({ queryKey });
};

/** A workout that is over isn't offered to go on with, however long the server takes to give the history again. */
export const endCachedSession = (
  client: QueryClient,
  sessionId: string,
  end: Pick<WorkoutSession, 'status' | 'completedAt'>,
) => {
  updateCachedSession(client, sessionId, (session) => ({ ...session, ...end }));
  // An answer from before the end would bring the workout back.
  client.cancelQueries({ queryKey: workoutHistoryQuery().queryKey });
  changeHistory(client, (history) =>
    history.map((session) => (session.id === sessionId ? { ...session, ...end } : session)),
  );
  client.invalidateQueries({ queryKey: TRAINING_ANALYTICS_KEY });
};

/** Has what depends on the sets of these sessions read again. */
export const refreshSessions = (client: QueryClient, sessionIds: string[]) => {
  if (sessionIds.length === 0) return;
  const sessions = sessionIds.map(workoutSessionQuery);
  const isOpen = sessions.some(({ queryKey }) => client.getQueryCache().find({ queryKey })?.isActive());
  for (const { queryKey } of [...sessions, ...sessionIds.map(sessionSummaryQuery)]) {
    // Without this a first request that began before the change would count as fresh.
    client.cancelQueries({ queryKey });
    client.invalidateQueries({ queryKey });
  }
  // The history can be megabytes long: while a workout is open it is left to the screen that closes it.
  if (isOpen) return;
  client.invalidateQueries({ queryKey: workoutHistoryQuery().queryKey });
  client.invalidateQueries({ queryKey: TRAINING_ANALYTICS_KEY });
  // With its sets, a workout that was left long ago counts as done.
  client.invalidateQueries({ queryKey: PLANS_KEY });
  refreshFollowedPrograms(client);
};
