import type { TextKey } from '../../../i18n/translate';
import type { IconName } from '../../../ui/Icon';
import type { RejectedSetNotice } from './offlineSetQueue';
import type { OfflineSetsStatus } from './offlineSetsStatus';

type SyncStrip = { icon: IconName; title: TextKey; detail: TextKey; offersSync?: boolean };

/** What the member is told about sets that wait, or would have to; null while there is nothing to tell. */
export const syncStrip = ({
  online,
  waiting,
  syncing,
  kept,
}: Pick<OfflineSetsStatus, 'online' | 'waiting' | 'syncing' | 'kept'>): SyncStrip | null => {
  if (!kept && waiting > 0) {
    return {
      icon: 'circle-alert',
      title: 'ui.components.offlineSyncNotice.waiting',
      detail: 'ui.fuel.logMeal.draftOnScreen',
      offersSync: online && !syncing,
    };
  }
  if (!online && waiting === 0) {
    return {
      icon: 'cloud-off',
      title: 'ui.components.offlineSyncNotice.offline',
      detail: 'ui.components.offlineSyncNotice.keepLogging',
    };
  }
  if (!online) {
    return {
      icon: 'cloud-off',
      title: 'ui.components.offlineSyncNotice.savedOffline',
      detail: 'ui.components.offlineSyncNotice.waiting',
    };
  }
  if (waiting === 0) return null;
  if (syncing) {
    return {
      icon: 'refresh-cw',
      title: 'ui.components.offlineSyncNotice.syncing',
      detail: 'ui.components.offlineSyncNotice.savedUntilServer',
    };
  }
  return {
    icon: 'refresh-cw',
    title: 'ui.components.offlineSyncNotice.waiting',
    detail: 'ui.components.offlineSyncNotice.couldNotReach',
    offersSync: true,
  };
};

const allSay = (notices: RejectedSetNotice[], reason: RejectedSetNotice['reason']) =>
  notices.every((notice) => notice.reason === reason);

/** Why sets of the workout on the screen were refused. */
export const refusalReason = (notices: RejectedSetNotice[]): TextKey => {
  if (allSay(notices, 'closed')) return 'ui.components.offlineSyncNotice.reasonClosed';
  if (allSay(notices, 'not_found')) return 'ui.components.offlineSyncNotice.reasonNotFound';
  return 'ui.components.offlineSyncNotice.reasonRefused';
};

/** The same for sets of any workout, wherever the member is in the app. */
export const distantRefusalReason = (notices: RejectedSetNotice[]): TextKey =>
  allSay(notices, 'closed')
    ? 'ui.components.offlineSetSync.reasonClosed'
    : 'ui.components.offlineSetSync.reasonRefused';
