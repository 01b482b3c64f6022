import { secureStore } from '../../../platform/secureStore';
import { clearBackupCopies } from '../backup/backupCopies';
import { createCycleSession } from './createCycleSession';
import { scheduleCycleReminder } from './cycleReminder';
import { type CycleStorage, createCycleStore } from './cycleStore';

const deviceStorage: CycleStorage = {
  get: secureStore.get,
  set: secureStore.set,
  del: secureStore.remove,
};

export const {
  hasCycleData,
  loadCycle,
  putAwayCycle,
  updateCycle,
  forgetCycleSession,
  deleteCycleData,
  getCycleState,
  subscribeCycle,
} = createCycleSession({
  store: createCycleStore(deviceStorage),
  remind: scheduleCycleReminder,
  clearBackupCopies,
});
