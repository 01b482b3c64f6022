import { isOfflineError, isRefusal } from '../../../api/http/errors';
import {
  type DoseMark,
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

const isKept = async (medicationId: string, mark: DoseMark): Promise<boolean> => {
  const { items } = await fetchDueMedications(mark.scheduledFor.slice(0, 10));
  const marked = snoozeId(medicationId, mark.scheduledFor);
  const dose = items.find((each) => snoozeId(each.medicationId, each.scheduledFor) === marked);
  return (
    dose?.status === mark.status && (mark.status !== 'snoozed' || dose.snoozedUntil === mark.snoozedUntil)
  );
};

/** Where only the answer got lost, the page would show a snooze that never rings, or ring for a dose that was taken. */
const sendMark = async (medicationId: string, mark: DoseMark, options: { corrects: boolean }) => {
  try {
    await logMedicationDose(medicationId, mark, options);
  } catch (failure) {
    if (isRefusal(failure) || isOfflineError(failure)) throw failure;
    if (!(await isKept(medicationId, mark).catch(() => false))) throw failure;
  }
};

/**
 * Gives the mark that the server has. Fails only where it isn't known to, or where another phone has marked the dose and this
 * mark doesn't correct that; the phone's alerts then stay as they are.
 */
export const logDoseWithReminder = async (
  medicationId: string,
  scheduledFor: string,
  status: DoseMark['status'],
  medication?: Medication,
  { corrects = false }: { corrects?: boolean } = {},
) => {
  const member = alertQueue.member();
  const now = clock.now();
  const snoozeEnd = new Date(now.getTime() + MEDICINE_SNOOZE_MINUTES * 60_000);
  const mark: DoseMark =
    status === 'snoozed'
      ? { scheduledFor, status, snoozedUntil: snoozeEnd.toISOString() }
      : { scheduledFor, status };
  await sendMark(medicationId, mark, { corrects });
  // The answer may come when somebody else is signed in.
  if (alertQueue.member() === member) {
    if (status === 'snoozed' && medication) {
      await scheduleSnoozeNotification(medication, scheduledFor, snoozeEnd);
    } else {
      await cancelSnoozeNotification(medicationId, scheduledFor);
    }
  }
  return { snoozedUntil: null, ...mark, loggedAt: now.toISOString() };
};
