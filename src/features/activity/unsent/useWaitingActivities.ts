import { useMemo, useSyncExternalStore } from 'react';
import type { ActivityKind } from '../../../api/activity/activities';
import { unsentActivities } from './unsentActivities';

/** What is only on this phone, after a try at least. */
export const useWaitingActivities = (kind: ActivityKind) => {
  const waiting = useSyncExternalStore(unsentActivities.subscribe, unsentActivities.waiting);
  return useMemo(() => waiting.filter((activity) => activity.kind === kind), [waiting, kind]);
};
