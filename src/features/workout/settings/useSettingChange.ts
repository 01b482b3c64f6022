import { type QueryCache, type QueryClient, useMutation, useQueryClient } from '@tanstack/react-query';
import { refreshAdaptedWorkouts } from '../../../api/training/adaptedWorkouts';
import {
  fetchWorkoutSettings,
  updateWorkoutSettings,
  type WorkoutSettings,
  workoutSettingsQuery,
} from '../../../api/training/workoutSettings';
import { mergeListChanges } from '../../../lib/mergeListChanges';

type Change = Partial<WorkoutSettings>;
/** With what the screen showed when the member made it. */
type Sent = { change: Change; shown: WorkoutSettings | undefined };

const CHANGES = ['workoutSettings', 'change'];
/** The server works the member's plan and its workouts out from these. */
const SHAPING: (keyof WorkoutSettings)[] = ['preferredDurationMinutes', 'equipment', 'trainingDays'];

/** What the server last said, while changes are on their way. Each page has a client of its own, and all the same cache. */
const confirmed = new WeakMap<QueryCache, WorkoutSettings>();

const send = async ({ change, shown }: Sent) => {
  const { equipment, trainingDays } = change;
  if (!shown || !(equipment || trainingDays)) return updateWorkoutSettings(change);
  const now = await fetchWorkoutSettings();
  return updateWorkoutSettings({
    ...change,
    ...(equipment && { equipment: mergeListChanges(now.equipment, shown.equipment, equipment) }),
    ...(trainingDays && {
      trainingDays: mergeListChanges(now.trainingDays, shown.trainingDays, trainingDays),
    }),
  });
};

const waitingChanges = (cache: QueryClient) =>
  cache
    .getMutationCache()
    .findAll({ mutationKey: CHANGES, status: 'pending' })
    .map(({ state }) => (state.variables as Sent).change);

/**
 * Changes settings one after the other: a request that overtook another would leave the older value on the server.
 * Meanwhile the screen shows all of them, and the end of one leaves alone what a later one has set.
 */
export const useSettingChange = (onFailure: (failure: unknown) => void) => {
  const cache = useQueryClient();
  const { queryKey } = workoutSettingsQuery();

  const conclude = (change: Change, settings: WorkoutSettings | undefined) => {
    const waiting = waitingChanges(cache);
    // The cache of a member who has signed out meanwhile is no longer theirs.
    if (!settings || !waiting.includes(change)) return;
    confirmed.set(cache.getQueryCache(), settings);
    const later = waiting.filter((other) => other !== change);
    cache.setQueryData(queryKey, Object.assign({ ...settings }, ...later));
  };

  const { mutate } = useMutation({
    mutationKey: CHANGES,
    scope: { id: CHANGES.join('/') },
    mutationFn: send,
    onMutate: ({ change, shown }: Sent) => {
      cache.cancelQueries({ queryKey });
      if (!shown) return;
      if (waitingChanges(cache).length === 1) confirmed.set(cache.getQueryCache(), shown);
      cache.setQueryData(queryKey, { ...shown, ...change });
    },
    onSuccess: (settings, { change }) => {
      conclude(change, settings);
      if (SHAPING.some((field) => field in change)) refreshAdaptedWorkouts(cache);
    },
    onError: (failure, { change }) => {
      conclude(change, confirmed.get(cache.getQueryCache()));
      // Perhaps only the answer was lost. Of a later change, the answer will tell.
      if (waitingChanges(cache).length === 1) cache.invalidateQueries({ queryKey });
      onFailure(failure);
    },
  });
  return (change: Change) => mutate({ change, shown: cache.getQueryData(queryKey) });
};
