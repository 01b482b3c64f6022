import type { DueDose, Medication } from '../../../api/reminders/medications';
import { formatClockTz } from '../../../lib/dates/englishDates';
import { MEAL_LABEL, splitMedicationNotes } from '../../../lib/reminders/medicationCopy';
import { isOpen } from './dueStatus';

const inOrder = (doses: readonly DueDose[]) =>
  [...doses].sort((one, other) => one.scheduledFor.localeCompare(other.scheduledFor));

export const todaysLists = (doses: readonly DueDose[]) => {
  const all = inOrder(doses);
  return { open: all.filter(isOpen), done: all.filter((dose) => !isOpen(dose)) };
};

/** Those of yesterday that nobody has marked. */
export const forgotten = (doses: readonly DueDose[]) =>
  inOrder(doses.filter(({ status }) => status === 'missed'));

/** Such as "8:00 AM IST · After Food". */
export const doseDetail = (dose: DueDose, medications: readonly Medication[] = []) => {
  const medicine = medications.find(({ id }) => id === dose.medicationId);
  const mealTiming = medicine && splitMedicationNotes(medicine).mealTiming;
  return [formatClockTz(dose.scheduledFor), mealTiming && MEAL_LABEL[mealTiming]].filter(Boolean).join(' · ');
};
