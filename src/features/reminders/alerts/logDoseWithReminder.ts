import { isOutcomeUnknown, sendAndConfirm } from '../../../api/http/errors';
import {
  clearMedicationDose,
  type DoseMark,
  type DueDose,
  fetchDueMedications,
  logMedicationDose,
  type Medication,
} from '../../../api/reminders/medications';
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

/** As the server has it. */
const readDose = async (medicationId: string, scheduledFor: string): Promise<DueDose | undefined> => {
  const { items } = await fetchDueMedications(scheduledFor.slice(0, 10));
  const meant = snoozeId(medicationId, scheduledFor);
  return items.find((dose) => snoozeId(dose.medicationId, dose.scheduledFor) === meant);
};

const isKept = async (medicationId: string, mark: DoseMark): Promise<boolean> => {
  const dose = await readDose(medicationId, mark.scheduledFor);
  return (
    dose?.status === mark.status && (mark.status !== 'snoozed' || dose.snoozedUntil === mark.snoozedUntil)
  );
};

/**
 * Gives the mark that the server has. Fails only where it isn't known to, or where another phone has marked the dose and this
 * mark doesn't correct that; the phone's alerts then stay as they are, but for a snooze that the server may have.
 */
export const logDoseWithReminder = async (
  medicationId: string,
  scheduledFor: string,
  status: DoseMark['status'],
  medication?: Medication,
  { corrects = false }: { corrects?: boolean } = {},
) => {
  const member = alertQueue.memberId();
  const now = clock.now();
  const snoozeEnd = new Date(now.getTime() + MEDICINE_SNOOZE_MINUTES * 60_000);
  const mark: DoseMark =
    status === 'snoozed'
      ? { scheduledFor, status, snoozedUntil: snoozeEnd.toISOString() }
      : { scheduledFor, status };
  const changeAlert = async () => {
    // The answer may come when somebody else is signed in.
    if (alertQueue.memberId() !== member) return;
    if (status === 'snoozed' && medication) {
      await scheduleSnoozeNotification(medication, scheduledFor, snoozeEnd);
    } else {
      await cancelSnoozeNotification(medicationId, scheduledFor);
    }
  };
  try {
    // Where only the answer got lost, the page would ring for a dose that was taken.
    await sendAndConfirm(
      () => logMedicationDose(medicationId, mark, { corrects }),
      () => isKept(medicationId, mark),
    );
  } catch (failure) {
    // Pages may say "snoozed until" later on; to ring for an open dose once too often harms nobody.
    if (status === 'snoozed' && isOutcomeUnknown(failure)) await changeAlert();
    throw failure;
  }
  await changeAlert();
  return { snoozedUntil: null, ...mark, loggedAt: now.toISOString() };
};

/** Takes back what was marked, and the snooze with it. */
export const clearDoseWithReminder = async ({ medicationId, scheduledFor, status }: DueDose) => {
  await sendAndConfirm(
    () => clearMedicationDose(medicationId, scheduledFor, { endsSnooze: status === 'snoozed' }),
    async () => ['pending', 'missed'].includes((await readDose(medicationId, scheduledFor))?.status ?? ''),
  );
  await cancelSnoozeNotification(medicationId, scheduledFor);
};
