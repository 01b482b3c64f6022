import type { DueDose, Medication } from '../../../api/reminders/medications';
import type { Reminder } from '../../../api/reminders/reminders';
import { clock } from '../../../platform/clock';
import { notifications } from '../../../platform/notifications';
import { alertQueue } from './alertQueue';
import { isMarkMeant } from './earlyDoses';
import { hasTravelledToday } from './hasTravelledToday';
import {
  isAlertEnabled,
  isSnoozeOf,
  MEDICATION_KIND,
  medicineAlerts,
  medicineChannels,
  SNOOZE_KIND,
} from './medicineAlerts';
import { reminderAlerts } from './reminderAlerts';
import { REMINDERS } from './replaceAlerts';

// Both leave exactly what their list asks for. What the phone refuses doesn't keep the rest from being planned, but lets
// them fail in the end.

export const syncScheduledNotifications = (reminders: Reminder[]): Promise<void> =>
  alertQueue.sync(REMINDERS, () => reminderAlerts(reminders, clock.now()));

/** `done` are today's doses that the member has taken or skipped already. */
export const syncMedicationNotifications = async (
  medications: Medication[],
  done: readonly DueDose[] = [],
): Promise<void> => {
  if (medications.length) {
    for (const channel of medicineChannels()) notifications.setChannel(channel).catch(() => {});
  }
  await Promise.all([
    // What was snoozed may have been deleted or paused since.
    alertQueue.cancelUnless(SNOOZE_KIND, isSnoozeOf(medications.filter(isAlertEnabled))),
    alertQueue.sync(MEDICATION_KIND, async () => {
      // A dose that was taken in time before a flight, or when its alert came by the old clock, seems to be hours early.
      const areAllMeant = await hasTravelledToday().catch(() => false);
      return medicineAlerts(medications, clock.now(), areAllMeant ? done : done.filter(isMarkMeant));
    }),
  ]);
};
