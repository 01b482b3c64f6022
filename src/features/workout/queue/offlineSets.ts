import {
  deleteWorkoutSet,
  fetchWorkoutSession,
  logWorkoutSet,
  updateSessionProgress,
  updateWorkoutSet,
} from '../../../api/training/workoutSessions';
import { withinTime } from '../../../lib/withinTime';
import { keyValueStore } from '../../../platform/keyValueStore';
import { createOfflineSets } from './createOfflineSets';

const WRITE = { timeout: 10_000 };
/** Longer than a slow network needs. On a dead one a request can hang for ever, and every set behind it. */
const READ_MS = 30_000;

/** The one queue of this process. */
export const offlineSets = createOfflineSets(keyValueStore, {
  fetchSession: (sessionId) => withinTime(READ_MS, fetchWorkoutSession(sessionId)),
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
