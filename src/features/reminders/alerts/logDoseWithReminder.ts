import { type DoseMark, logMedicationDose, type Medication } from '../../../api/reminders/medications';
import { clock } from '../../../platform/clock';
import { alertQueue } from './alertQueue';
import { snoozeAlert, snoozeId } from './medicineAlerts';

export const MEDICINE_SNOOZE_MINUTES = 10;

const ignore = () => {};

/** Takes the place of the dose's earlier snooze. */
export const scheduleSnoozeNotification = async (medication: Medication, scheduledFor: string, at: Date) => {
  if (medication.pushEnabled === false) return;
  await alertQueue.plan(snoozeAlert(medication, scheduledFor, at)).catch(ignore);
};

export const cancelSnoozeNotification = (medicationId: string, scheduledFor: string): Promise<void> =>
  alertQueue.cancel(snoozeId(medicationId, scheduledFor)).catch(ignore);

/** Fails only where the server doesn't have the mark for sure; the phone's alerts then stay as they are. */
export const logDoseWithReminder = async (
  medicationId: string,
  scheduledFor: string,
  status: DoseMark['status'],
  medication?: Medication,
): Promise<void> => {
  const member = alertQueue.member();
  const snoozedUntil = new Date(clock.now().getTime() + MEDICINE_SNOOZE_MINUTES * 60_000);
  await logMedicationDose(
    medicationId,
    status === 'snoozed'
      ? { scheduledFor, status, snoozedUntil: snoozedUntil.toISOString() }
      : { scheduledFor, status },
  );
  // The answer may come when somebody else is signed in.
  if (alertQueue.member() !== member) return;
  if (status === 'snoozed' && medication) {
    await scheduleSnoozeNotification(medication, scheduledFor, snoozedUntil);
  } else {
    await cancelSnoozeNotification(medicationId, scheduledFor);
  }
};
