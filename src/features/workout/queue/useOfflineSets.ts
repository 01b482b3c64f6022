import { useMemo, useSyncExternalStore } from 'react';
import type { WorkoutSession } from '../../../api/training/workoutSessions';
import { offlineSets } from './offlineSets';
import type { OfflineSetsStatus } from './offlineSetsStatus';
import { withQueuedChanges } from './queuedSession';

/** What of the member's changes, of one session if given, the server isn't known to have. */
export const useOfflineSets = (sessionId?: string | null): OfflineSetsStatus =>
  useSyncExternalStore(offlineSets.subscribe, () => offlineSets.statusOf(sessionId));

/** The session as the member should see it, with the status of `useOfflineSets` for that session. */
export const useQueuedSession = <Session extends WorkoutSession | null | undefined>(
  session: Session,
  { items, quiet }: OfflineSetsStatus,
): Session => useMemo(() => withQueuedChanges(session, items, quiet), [session, items, quiet]);
