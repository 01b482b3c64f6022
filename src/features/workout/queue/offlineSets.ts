import {
  deleteWorkoutSet,
  fetchWorkoutSession,
  logWorkoutSet,
  updateSessionProgress,
  updateWorkoutSet,
} from '../../../api/training/workoutSessions';
import { withTimeout } from '../../../lib/withTimeout';
import { keyValueStore } from '../../../platform/keyValueStore';
import { createOfflineSets } from './createOfflineSets';

const WRITE = { timeout: 10_000 };
/** Longer than a slow network needs. On a dead one a request can hang for ever, and every set behind it. */
const READ_MS = 30_000;

/**
 * The one queue of this process. In this order its parts take a change from the member to the server: `offlineSetQueue`
 * merges it with what waits already, `queueStore` keeps that on the phone, `createDelivery` finds the time to send,
 * `drainQueue` sends one item after the other and tells a refusal from an answer that was lost. Until then
 * `queuedSession` shows the member their workout as if the server had it all, and `syncNotice` says what waits.
 */
export const offlineSets = createOfflineSets(keyValueStore, {
  fetchSession: (sessionId) => withTimeout(READ_MS, fetchWorkoutSession(sessionId)),
  postSet: (sessionId, set) => logWorkoutSet(sessionId, set, WRITE),
  patchSet: (sessionId, setId, change) => updateWorkoutSet(sessionId, setId, change, WRITE),
  deleteSet: (sessionId, setId) => deleteWorkoutSet(sessionId, setId, WRITE),
  patchProgress: (sessionId, index) => updateSessionProgress(sessionId, index, WRITE),
});

export const {
  saveSet,
  editSet,
  removeSet,
  saveProgress,
  syncNow,
  flushOfflineSets,
  waitingFor,
  isOnline,
  dismissRejected,
  eraseOfflineSets,
  startOfflineSets,
  setOfflineSetsUser,
  setRejectedNotifier,
} = offlineSets;
