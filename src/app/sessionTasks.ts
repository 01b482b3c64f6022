import { untilSaved } from '../api/cache/untilSaved';
import type { SessionTask } from '../auth/sessionTask';
import { wizardDraft } from '../features/account/onboarding/wizard/wizardDraft';
import { clearExportCopies } from '../features/account/privacy/download/exportCopies';
import { unsentActivities } from '../features/activity/unsent/unsentActivities';
import { forgetInvites } from '../features/coaching/sessions/calendar/addToCalendar';
import { deleteCycleData, forgetCycleSession } from '../features/cycle/diary/cycleSession';
import {
  eraseHealthConnection,
  keepHealthConnectFor,
  leaveHealthConnect,
} from '../features/health/healthConnect/connectedMember';
import { alertQueue } from '../features/reminders/alerts/alertQueue';
import {
  registerForPushNotifications,
  unregisterPushNotifications,
} from '../features/reminders/push/pushRegistration';
import { dailyReviewStore } from '../features/suggestions/dailyReviewStore';
import { forgetAcceptedInsights } from '../features/training/programs/acceptedInsights';
import { eraseOfflineSets } from '../features/workout/queue/offlineSets';
import { keepSwapsFor } from '../features/workout/swaps';
import { translate } from '../i18n/translate';
import { imperialSwitch } from '../lib/measures/imperialSwitch';
import { dialogSession } from '../platform/dialogSession';
import { files } from '../platform/files';
import { homeScreenWidget } from '../platform/homeScreenWidget';
import { showNotice } from '../ui/dialogs/showNotice';
import { clearTodayWidget } from '../widget/publishing';
import { clearedLater } from './clearedLater';
import { deleteOldCopies } from './deleteOldCopies';

/**
 * What features do when a member comes or goes, in this order: what is still being saved, what lies in memory
 * (the cycle session), what the server must be told while it still knows the member (push registration), then
 * what shows outside the app (the home-screen widget).
 */
export const sessionTasks: SessionTask[] = [
  { unregister: untilSaved },
  { signingIn: async () => dialogSession.begin(), signedOut: async () => dialogSession.end() },
  {
    refused: async (how) =>
      showNotice(
        translate('auth.signedOut.title'),
        translate(how === 'run out' ? 'auth.signedOut.unused' : 'auth.signedOut.body'),
        { outlastsSignOut: true },
      ),
  },
  // Once more at the end: a page that was opened while the member was leaving has read the diary again.
  { forget: forgetCycleSession, erase: deleteCycleData, signedOut: forgetCycleSession },
  { erase: eraseOfflineSets },
  {
    memberReady: unsentActivities.memberReady,
    signedOut: unsentActivities.signedOut,
    erase: unsentActivities.erase,
  },
  { memberReady: keepSwapsFor },
  {
    memberReady: keepHealthConnectFor,
    forget: leaveHealthConnect,
    signedOut: leaveHealthConnect,
    erase: eraseHealthConnection,
  },
  { memberReady: wizardDraft.clearFor, erase: wizardDraft.clearFor },
  { signedOut: forgetAcceptedInsights },
  // Whoever has switched it has the units in their profile. The next member, whose profile names none, hasn't asked for pounds.
  { signedOut: imperialSwitch.forget },
  {
    memberReady: dailyReviewStore.memberReady,
    signedOut: dailyReviewStore.signedOut,
    erase: dailyReviewStore.erase,
  },
  clearedLater(() => Promise.all([files.deleteCopies(), clearExportCopies(), forgetInvites()])),
  { memberReady: deleteOldCopies },
  { memberReady: registerForPushNotifications, unregister: unregisterPushNotifications },
  // Already when the member asks for it: a sign-out may take long, and the app may be closed before it is over.
  ...(homeScreenWidget.exists
    ? [{ forget: () => clearTodayWidget(), signedOut: () => clearTodayWidget() }]
    : []),
  {
    // Those of the member before go already now: the first questions may be left open for days, and an alert names a medicine.
    signingIn: alertQueue.memberReady,
    memberReady: alertQueue.memberReady,
    unregister: alertQueue.unregister,
    signedOut: alertQueue.signedOut,
    erase: alertQueue.erase,
  },
];
