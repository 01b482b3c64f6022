import type { DueDose, Medication } from '../../../api/reminders/medications';
import type { Reminder } from '../../../api/reminders/reminders';
import { clock } from '../../../platform/clock';
import { notifications } from '../../../platform/notifications';
import { alertQueue } from './alertQueue';
import { MEDICATION_KIND, medicineAlerts, medicineChannels } from './medicineAlerts';
import { reminderAlerts } from './reminderAlerts';

// Both leave exactly what their list asks for. What the phone refuses doesn't keep the rest from being planned, but lets
// them fail in the end.

export const syncScheduledNotifications = (reminders: Reminder[]): Promise<void> =>
  alertQueue.sync('', () => reminderAlerts(reminders, clock.now()));

/** `done` are today's doses that the member has taken or skipped already. */
export const syncMedicationNotifications = (
  medications: Medication[],
  done: readonly DueDose[] = [],
): Promise<void> => {
  if (medications.length) {
    for (const channel of medicineChannels()) notifications.setChannel(channel).catch(() => {});
  }
  return alertQueue.sync(MEDICATION_KIND, () => medicineAlerts(medications, clock.now(), done));
};
