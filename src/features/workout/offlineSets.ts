import {
  deleteWorkoutSet,
  fetchWorkoutSession,
  logWorkoutSet,
  updateSessionProgress,
  updateWorkoutSet,
} from '../../api/workoutSessions';
import { keyValueStore } from '../../platform/keyValueStore';
import { createOfflineSets } from './createOfflineSets';

const WRITE = { timeout: 10_000 };

/** The one queue of this process. */
export const offlineSets = createOfflineSets(keyValueStore, {
  fetchSession: fetchWorkoutSession,
  postSet: (sessionId, input) => logWorkoutSet(sessionId, input, WRITE),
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
  startOfflineSets,
  setOfflineSetsUser,
  setRejectedNotifier,
} = offlineSets;
